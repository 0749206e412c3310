/*
 * Puts the knight page into a panel of the room. The page gets close as its closePanel, so a
 * successful bid or the end of the term closes the panel, and the equipment switch is added only
 * while the member is the knight.
 */
import { equalMe } from '@/core/session/member';
import { shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { useRoom } from '../room/useRoom';
import { EquipmentToggle } from './components/EquipmentToggle';
import { GuardianKnightPage } from './components/GuardianKnightPage';

/**
 * Declares the panel's name as one without parameters, so showPanel takes an empty object for it.
 */
declare module '../panels/createPanels' {
  interface RoomPanels {
    guardianKnight: Record<never, never>;
  }
}

/**
 * Fills one row of GuardianKnightHistories.
 */
const PAST = 7;

/** The knight of the room's host. */
export default function RadioGuardianKnightPanel({ close }: PanelProps) {
  const { host, about, knight, navigator, handleShowAppHint } = useRoom();
  const { name = '' } = about.usePart(({ user }) => user);
  const isKnight = knight.usePart((guard) => equalMe(guard.knight));
  return (
    <PanelSheet
      title={Strings.formatString(Strings.guardian_knight_panel_title, shortName(name))}
      close={close}
    >
      <GuardianKnightPage
        navigator={navigator}
        streamerId={host.id ?? ''}
        limit={PAST}
        closePanel={close}
        handleShowAppHint={handleShowAppHint}
      >
        {isKnight && <EquipmentToggle />}
      </GuardianKnightPage>
    </PanelSheet>
  );
}
