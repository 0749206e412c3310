/*
 * Shows two switches, one for hiding the badge and one for joining a room silently. For both, the
 * user's privileges decide whether the switch can be pressed and which level its caption names.
 * The state and the press handler come from useVipSwitch, which calls the given flip until the
 * service has what the member wants.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { VLevelName } from '@/ui/badges/vipLevels';
import { Card } from '@/ui/Card';
import { SceneContainer } from '@/ui/SceneContainer';
import { Switch } from '@/ui/Switch';
import { textStyles } from '@/ui/textStyles';
import { useVipSwitch } from '../state/useVipSwitch';

/** What the member's VIP level lets them hide. */
export default function VipSettingView() {
  useScreenTracking('VipSettingView');
  const client = ApiClient.sharedInstance();
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <VipSwitch
          flag="hideBadge"
          flip={() => client.toggleHideBadge()}
          privilege="hide_v_level"
          usualLevel={7}
          name={Strings.vipSettingView_hideBadgeTitle}
          text={Strings.vipSettingView_hideBadgeDesc}
        />
        <VipSwitch
          flag="hideJoinMessage"
          flip={() => client.toggleHideJoinMessage()}
          privilege="silent_join"
          usualLevel={9}
          name={Strings.vipSettingView_hideJoinRoomMessageTitle}
          text={Strings.vipSettingView_hideJoinRoomMessageDesc}
        />
      </ScrollView>
    </SceneContainer>
  );
}

interface VipSwitchProps {
  flag: 'hideBadge' | 'hideJoinMessage';
  /**
   * Takes no wanted state: the service turns round what it has and answers with the result.
   */
  flip: () => Promise<{ toggle: boolean }>;
  privilege: 'hide_v_level' | 'silent_join';
  /** The level that grants it when the service names none. */
  usualLevel: number;
  name: string;
  text: string;
}

function VipSwitch({ flag, flip, privilege, usualLevel, name, text }: VipSwitchProps) {
  const me = useUser();
  // While a press is being carried out isOn is what the member wants; afterwards it is the user's
  // own flag again.
  const { isOn, press } = useVipSwitch(flag, flip);
  // Without a user this is false, and the switch stays locked.
  const isGranted = Boolean(me?.checkVLevelPrivilege({ type: privilege }));
  // A level of 0 falls back to usualLevel too, which ?? would let through. Names start at index 0,
  // so level 7 reads VLevelName[6], and a level without a name leaves the gap in the caption
  // empty.
  const level = me?.vLevelPrivilege?.[privilege] || usualLevel;
  return (
    <View style={styles.part}>
      <Text style={[textStyles.small, styles.level]}>
        {Strings.formatString(
          Strings.vipSettingView_hideBadgePivilege,
          VLevelName[level - 1] ?? '',
        )}
      </Text>
      <Card>
        <View style={[styles.row, !isGranted && styles.locked]}>
          <Text style={[textStyles.strong, styles.name]}>{name}</Text>
          <Switch label={name} value={isOn} onValueChange={press} disabled={!isGranted} />
        </View>
        <Text style={textStyles.small}>{text}</Text>
      </Card>
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.l },
  part: { gap: space.s },
  level: { paddingHorizontal: space.l, fontWeight: '700' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  locked: { opacity: 0.6 },
  name: { flex: 1 },
});
