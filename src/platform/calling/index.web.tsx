/*
 * Sets up calling for browsers once, when the module loads, and shows a member's video from the
 * shared stream store. A change in the store renders the view again, and a ref callback hands the
 * stream to the video element.
 */
import { useCallback } from 'react';
import { View } from 'react-native';
import { browserSounds } from './browserSounds';
import { createCalling } from './createCalling';
import { createBrowserFilter } from './faceFilter/browserFilter';
import { useStream } from './streams';
import type { Abilities, VideoView as VideoViewType } from './types';

export const calling = createCalling(browserSounds, createBrowserFilter());
export const abilities: Abilities = { filtersFaces: true, sharesSound: true, hearsSelf: true };

export const VideoView: VideoViewType = ({ uid, channel, style }) => {
  const { stream, isMirrored } = useStream(uid, channel) ?? {};
  // Depends on the stream alone: a new stream makes React run the ref again, while other renders
  // leave the playing video untouched.
  const show = useCallback(
    (video: HTMLVideoElement | null) => {
      if (video) video.srcObject = stream ?? null;
    },
    [stream],
  );
  if (!stream) return null;
  return (
    <View style={style}>
      <video
        ref={show}
        autoPlay
        playsInline
        muted
        style={isMirrored ? { ...fill, ...mirrored } : fill}
      />
    </View>
  );
};

const fill = { width: '100%', height: '100%', objectFit: 'cover' } as const;
const mirrored = { transform: 'scaleX(-1)' };
