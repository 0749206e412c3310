import { Image, StyleSheet, Text } from 'react-native';
import type { Mission } from '@/api/routes/rewards';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Content, Words } from '@/ui/dialogs/catalog/Content';
import { openDialog } from '@/ui/dialogs/catalog/openDialog';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

type Reward = NonNullable<Mission['rewards']>[number];

/** How far the gift is: offered, on its way with every day in a row, or won. */
function wordsFor({ day, reward_title: title, reward_info }: Reward = {}) {
  if (reward_info?.reward_name)
    return {
      title,
      state: Strings.newbie_dialog_mission_success,
      hint: Strings.newbie_dialog_goDecoration_hint,
      note: Strings.newbie_dialog_goDecoration_time_hint,
    };
  const state = day ? Strings.formatString(Strings.newbie_dialog_mission_day, day) : undefined;
  return { title, state, hint: Strings.newbie_dialog_mission_hint };
}

const offer = () => ({
  title: Strings.newbie_dialog_title,
  state: undefined,
  hint: Strings.newbie_dialog_hint,
  note: undefined,
});

/**
 * Tells newcomers of the gift that grows while they visit live rooms day by day. Without a mission it is new to them:
 * then they may close the dialog, and `goOn` leads them into a room.
 */
export function showLiveGift(navigator: Navigator, goOn: () => void, mission?: Mission): void {
  const reward = mission?.rewards?.[0];
  const { title, state, hint, note } = mission ? wordsFor(reward) : offer();
  const picture = reward?.reward_sample_url;
  openDialog(navigator, {
    title,
    hasCross: !mission,
    messageLayout: () => (
      <Content style={styles.content}>
        <Image
          source={picture ? { uri: picture } : ImageAssets.live_mission_egg}
          resizeMode="contain"
          style={styles.picture}
        />
        {state && <Text style={[textStyles.strong, styles.centred]}>{state}</Text>}
        <Words>{hint}</Words>
        {note && <Words style={textStyles.caption}>{note}</Words>}
      </Content>
    ),
    singleAction: {
      text: mission ? Strings.got_it : Strings.newbie_dialog_action,
      onPress: goOn,
    },
  });
}

const { space } = getTheme();
const styles = StyleSheet.create({
  content: { paddingTop: space.l },
  picture: { width: 150, height: 150 },
  centred: { textAlign: 'center' },
});
