import { Size, sizeOf } from './badgeSizes';
import { GLevelChip, type GLevelProps } from './GLevelChip';

/** A member's G-level in lists and on profiles. */
export function GLevelBadge({ size = Size.Small, ...props }: GLevelProps & { size?: string }) {
  const { height, text } = sizeOf(size);
  return <GLevelChip {...props} height={height} textStyle={text} />;
}
