import { FootButton, type FootButtonProps } from '@/ui/FootButton';
import { offersRoom } from '../state/barOf';
import { useShown } from '../state/ShownProfile';

/** Only one button is highlighted: the one to a live room, if it is there. */
export function DockButton({ isMain, ...button }: FootButtonProps) {
  const { member, viewFrom } = useShown();
  return <FootButton {...button} isMain={isMain && !offersRoom(member, viewFrom)} />;
}
