import { StyleSheet, View } from 'react-native';
import { equalMe } from '@/core/session/member';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { useRoom } from '../room/useRoom';
import { GuardianKnightPage } from './GuardianKnightPage';

declare module '../panels/createPanels' {
  interface RoomPanels {
    guardianKnight: Record<never, never>;
  }
}

const PAST = 7;

/** The knight of the room's host. */
export default function RadioGuardianKnightPanel({ close }: PanelProps) {
  const { host, about, knight, navigator, handleShowAppHint } = useRoom();
  const { name = '' } = about.usePart(({ user }) => user);
  const isKnight = knight.usePart((guard) => equalMe(guard.knight));
  return (
    <PanelSheet
      title={Strings.formatString(Strings.guardian_knight_panel_title, name.split(', ')[0] ?? '')}
      close={close}
    >
      {isKnight && <Equipment />}
      <GuardianKnightPage
        navigator={navigator}
        streamerId={host.id ?? ''}
        limit={PAST}
        closePanel={close}
        handleShowAppHint={handleShowAppHint}
      />
    </PanelSheet>
  );
}

/** The knight puts on what marks them, or takes it off. */
function Equipment() {
  const { knight, handleShowAppHint } = useRoom();
  const isWorn = knight.usePart((guard) => guard.isSkinActive);
  function toggle() {
    knight.setKnightSkinFlag(!isWorn);
    handleShowAppHint({
      text: isWorn
        ? Strings.guardian_knight_equipment_removed
        : Strings.guardian_knight_equipment_equipped,
    });
  }
  return (
    <View role="switch" aria-checked={isWorn} style={styles.equipment}>
      <Button
        tone="quiet"
        icon={isWorn ? 'icon_check' : undefined}
        text={Strings.guardian_knight_equipment_action_title}
        onPress={toggle}
      />
    </View>
  );
}

const styles = StyleSheet.create({ equipment: { alignSelf: 'center' } });
