import { FootButton, type FootButtonProps } from '@/ui/FootButton';
import { offersRoom } from '../state/barOf';
import { useShown } from '../state/ShownProfile';

/** The way into the member's live room shines already: then nothing else does. */
export function DockButton({ isMain, ...button }: FootButtonProps) {
  const { member, viewFrom } = useShown();
  return <FootButton {...button} isMain={isMain && !offersRoom(member, viewFrom)} />;
}
