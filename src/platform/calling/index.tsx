import { type MediaStream, RTCView, registerGlobals } from 'react-native-webrtc';
import { createCalling } from './createCalling';
import { phoneSounds } from './phoneSounds';
import { useStream } from './streams';
import type { VideoView as View } from './types';

// From here on a phone has what browsers have.
registerGlobals();

export const calling = createCalling(phoneSounds);

export const VideoView: View = ({ uid, channel, style }) => {
  const stream = useStream(uid, channel) as MediaStream | undefined;
  if (!stream) return null;
  return <RTCView streamURL={stream.toURL()} mirror={uid === 0} objectFit="cover" style={style} />;
};
