import { type MediaStream, RTCView, registerGlobals } from 'react-native-webrtc';
import { onAppState } from '../appState';
import { isAndroid } from '../os';
import { createCalling } from './createCalling';
import { plainCamera } from './faceFilter/types';
import { phoneSounds } from './phoneSounds';
import { OWN, streams, useStream } from './streams';
import type { Abilities, VideoView as View } from './types';

// Adds the browsers' WebRTC functions to phones.
registerGlobals();

export const calling = createCalling(phoneSounds, plainCamera);
export const abilities: Abilities = { filtersFaces: false, sharesSound: false, hearsSelf: false };

// Android takes the camera from a hidden app, and returns it only when it is opened again.
if (isAndroid) onAppState((state) => streams.enableOwn(state !== 'background'));

export const VideoView: View = ({ uid, channel, style }) => {
  const seen = useStream(uid, channel);
  if (!seen) return null;
  const stream = seen.stream as unknown as MediaStream;
  return (
    <RTCView
      streamURL={stream.toURL()}
      mirror={seen.isMirrored}
      objectFit="cover"
      // Android draws videos below the app in its own order: the member's is in front.
      zOrder={uid === OWN ? 1 : 0}
      style={style}
    />
  );
};
