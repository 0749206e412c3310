/*
 * Shows what a member got from the chest, either the reward with its picture or the words for an
 * empty hand. `show` receives the service's answer, the room's name and a way to write to the
 * room. The layout's single button passes `share` to the dialog's `answer`, and `share` writes a
 * message only after a win.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { openDialog } from '@/ui/dialogs/catalog/openDialog';
import { ImageAssets } from '@/ui/images';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { textStyles } from '@/ui/textStyles';

/**
 * The names are those of the service's answer. All of them are optional, so an answer without
 * `success` counts as a loss.
 */
interface Reward {
  success?: boolean;
  reward_info?: { reward_name?: string; sample_url?: string };
}

interface TreasureProps extends Reward {
  roomName: string;
  onPress: () => void;
}

function Treasure({ success, reward_info, roomName, onPress }: TreasureProps) {
  // A loss may come without any reward, so the empty object keeps the destructuring from throwing.
  // The line with the reward's name is then left out.
  const { reward_name, sample_url } = reward_info ?? {};
  const { monster_treasure_box_title: from, monster_treasure_reward_fail_cta: close } = Strings;
  // Only a win shows the picture from `sample_url`; a loss uses the app's own image, whatever else
  // the answer holds.
  return (
    <View style={styles.content}>
      <Text style={[textStyles.small, styles.text]}>{Strings.formatString(from, roomName)}</Text>
      <Text role="heading" style={[textStyles.large, styles.text]}>
        {success
          ? Strings.monster_treasure_reward_success_title
          : Strings.monster_treasure_reward_fail_title}
      </Text>
      <Image
        source={success ? { uri: sample_url } : ImageAssets.img_treasure_popup_fail}
        style={styles.picture}
      />
      {reward_name && <Text style={[textStyles.title, styles.reward]}>{reward_name}</Text>}
      <LinearGradientButton
        colors={['#B8A97E', '#614805']}
        text={success ? Strings.monster_treasure_reward_success_cta : close}
        action={onPress}
        backgroundStyle={styles.button}
      />
    </View>
  );
}

/** The chest's contents. Winners can tell the room. */
export const RadioMonsterTreasureDialog = {
  show(
    navigator: Navigator,
    reward: Reward,
    roomName: string,
    sendTextMessage: (text: string) => unknown,
  ) {
    const { success, reward_info } = reward;
    // Handed over for both buttons, to share and to close. The check of `success` inside is what
    // keeps a loser's press from sending anything.
    function share() {
      const { monster_treasure_reward_success_text: words } = Strings;
      // The name is read at the press, not when the dialog opens. Missing names become empty
      // strings, so the word "undefined" can't get into the room's chat.
      const [winner, won] = [session.user?.name ?? '', reward_info?.reward_name ?? ''];
      // `String` makes plain text of the formatted result, as `sendTextMessage` takes nothing
      // else.
      if (success) sendTextMessage(String(Strings.formatString(words, winner, won)));
    }
    return openDialog(navigator, {
      name: 'RadioMonsterTreasureDialog',
      cardStyle: { backgroundColor: 'black' },
      borderColors: ['#A78C56', '#FFE190', 'transparent'],
      // The layout brings its own button, which is why the dialog is opened with `noButton`.
      messageLayout: ({ answer }) => (
        <Treasure {...reward} roomName={roomName} onPress={() => answer(share)} />
      ),
      noButton: true,
    });
  },
};

const { space } = getTheme();
const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: space.m,
    paddingTop: space.xl,
    paddingHorizontal: space.xl,
  },
  text: { textAlign: 'center' },
  picture: { width: 120, height: 120, resizeMode: 'contain' },
  reward: { textAlign: 'center', color: '#FFE190' },
  button: { alignSelf: 'stretch', marginTop: space.s },
});
