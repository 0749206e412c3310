/*
 * Places a small start button over the bottom end corner of its parent. A press is first tracked
 * under this button's own event name and then opens the random text chat through the given
 * navigator.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { RandomTextChatBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { StartButton } from '@/ui/StartButton';
import { openRandomTextChat } from '../../randomText/openRandomTextChat';

interface RandomTextChatButtonProps {
  navigator: Navigator;
  /** Another button is the main one here. */
  isDim: boolean;
}

/** Floats over the conversations, and opens an anonymous chat. */
export function RandomTextChatButton({ navigator, isDim }: RandomTextChatButtonProps) {
  const { buttonClickEvent } = useScreenTracking('RandomTextChatButton');
  return (
    <View style={styles.place}>
      <StartButton
        isSmall
        isDim={isDim}
        picture={ImageAssets.icon_fill_flash}
        text={Strings.randomTextChatTitle1}
        onPress={() => {
          // Tracked before the navigation begins, so the press is reported even if opening the
          // chat fails.
          buttonClickEvent(RandomTextChatBtn.ClickRandomTextChatBtnFromChatroom);
          openRandomTextChat(navigator);
        }}
      />
    </View>
  );
}

const { space } = getTheme();
/**
 * Absolute placement keeps the button out of the list's layout, and `end` moves it to the left
 * corner in right-to-left layouts.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', end: space.l, bottom: space.l },
});
