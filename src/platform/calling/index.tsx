import { type MediaStream, RTCView, registerGlobals } from 'react-native-webrtc';
import { createCalling } from './createCalling';
import { plainCamera } from './faceFilter/types';
import { phoneSounds } from './phoneSounds';
import { useStream } from './streams';
import type { Abilities, VideoView as View } from './types';

// From here on a phone has what browsers have.
registerGlobals();

export const calling = createCalling(phoneSounds, plainCamera);
export const abilities: Abilities = { filtersFaces: false, sharesSound: false, hearsSelf: false };

export const VideoView: View = ({ uid, channel, style }) => {
  const seen = useStream(uid, channel);
  if (!seen) return null;
  const stream = seen.stream as unknown as MediaStream;
  return (
    <RTCView streamURL={stream.toURL()} mirror={seen.isMirrored} objectFit="cover" style={style} />
  );
};
