import { liveSize } from '@/ui/badges/badgeSizes';
import { GLevelChip, type GLevelProps } from '@/ui/badges/GLevelChip';

/** A member's G-level in a live room's messages. */
export function LiveGLevelBadge(props: GLevelProps) {
  const { height, number } = liveSize();
  return <GLevelChip {...props} height={height} textStyle={number} />;
}
