import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, Defs, Image, Mask, RadialGradient, Stop } from 'react-native-svg';
import { useUser } from '@/core/useUser';
import { Entering } from '@/ui/dialogs/Entrance';
import { mapPicture } from './state/mapPicture';

/** Half of the streets' light is the night's. */
const DIM = 0.5;
const coming = { animate: { opacity: 0 }, duration: 1_200 };

/** The streets around which a partner is sought, in the dark. Until they are there, and without them, it stays night. */
export function RadarMap({ style }: { style: StyleProp<ViewStyle> }) {
  const { matchLocation, matchRadarConfig } = useUser() ?? {};
  const { lat, lon } = (matchRadarConfig?.display_map && matchLocation) || {};
  const [uri, setUri] = useState<string>();
  useEffect(() => {
    if (!lat || !lon) return;
    let isLate = false;
    mapPicture({ lat, lon }).then(
      (found) => isLate || setUri(found),
      () => {},
    );
    return () => {
      isLate = true;
    };
  }, [lat, lon]);

  if (!lat || !lon || !uri) return null;
  return (
    <Entering entrance={coming} settles style={style}>
      <Svg width="100%" height="100%" viewBox="0 0 2 2">
        <Defs>
          <RadialGradient id="light">
            <Stop offset={0.3} stopColor="white" />
            <Stop offset={1} stopColor="white" stopOpacity={0} />
          </RadialGradient>
          <Mask id="round">
            <Circle cx={1} cy={1} r={1} fill="url(#light)" />
          </Mask>
        </Defs>
        <Image href={uri} width={2} height={2} opacity={DIM} mask="url(#round)" />
      </Svg>
    </Entering>
  );
}
