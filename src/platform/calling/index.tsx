import { type MediaStream, RTCView, registerGlobals } from 'react-native-webrtc';
import { onAppState } from '../appState';
import { isAndroid } from '../os';
import { createCalling } from './createCalling';
import { plainCamera } from './faceFilter/types';
import { phoneSounds } from './phoneSounds';
import { OWN, streams, useStream } from './streams';
import type { Abilities, VideoView as View } from './types';

// From here on a phone has what browsers have.
registerGlobals();

export const calling = createCalling(phoneSounds, plainCamera);
export const abilities: Abilities = { filtersFaces: false, sharesSound: false, hearsSelf: false };

// Android takes the camera from an app that nobody sees, and gives it back only when it is opened anew.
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
      // Android draws videos below the app, in an order of their own: the member stands in front of the others.
      zOrder={uid === OWN ? 1 : 0}
      style={style}
    />
  );
};
