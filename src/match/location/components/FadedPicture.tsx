/*
 * Draws a picture through a round mask whose gradient lets it fade to nothing at the rim.
 */
import Svg, { Circle, Defs, Image, Mask, RadialGradient, Stop } from 'react-native-svg';

/** Darkens the picture by half. */
const DIM = 0.5;

/** A round picture that fades towards its edge. */
export default function FadedPicture({ uri }: { uri: string }) {
  // The circle fills the 2 by 2 box. The mask is full up to 0.3 of the radius; at 0.65 it is half,
  // which with `DIM` leaves an opacity of 0.25.
  return (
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
  );
}
