import { useCallback } from 'react';
import { View } from 'react-native';
import { browserSounds } from './browserSounds';
import { createCalling } from './createCalling';
import { useStream } from './streams';
import type { VideoView as VideoViewType } from './types';

export const calling = createCalling(browserSounds);

export const VideoView: VideoViewType = ({ uid, channel, style }) => {
  const stream = useStream(uid, channel);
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
        style={uid === 0 ? { ...fill, ...mirrored } : fill}
      />
    </View>
  );
};

const fill = { width: '100%', height: '100%', objectFit: 'cover' } as const;
const mirrored = { transform: 'scaleX(-1)' };
