import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { RandomTextChatBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { openRandomTextChat } from '../../randomText/state/openRandomTextChat';

/** Floats over the conversations: an anonymous chat is one press away. */
export function RandomTextChatButton({ navigator }: { navigator: Navigator }) {
  const { buttonClickEvent } = useScreenTracking('RandomTextChatButton');
  return (
    <View style={styles.place}>
      <LinearGradientButton
        image={ImageAssets.icon_fill_flash}
        imageStyle={styles.icon}
        text={Strings.randomTextChatTitle1}
        action={() => {
          buttonClickEvent(RandomTextChatBtn.ClickRandomTextChatBtnFromChatroom);
          openRandomTextChat(navigator);
        }}
      />
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  place: { position: 'absolute', end: space.l, bottom: space.l },
  icon: { width: 20, height: 20 },
});
