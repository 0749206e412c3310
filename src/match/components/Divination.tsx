import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { OrlemCatDivinationBtn, VoiceDivinationBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { withoutBar } from '@/ui/banners/openBanner';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/** Each is told in one country, in its language. */
const voice = {
  screen: 'views.VoiceDivinationView',
  picture: 'img_float_voice_divination',
  title: 'ฟรี!',
  text: 'เสียงทำนายรัก',
  buttonName: VoiceDivinationBtn.ClickVoiceDivinationBubble,
} as const;
const cat = {
  screen: 'views.OrlemCatDivinationView',
  picture: 'img_float_orlem_cat_divination',
  title: '我是什麼貓',
  text: '貓咪鑑定',
  buttonName: OrlemCatDivinationBtn.ClickVoiceDivinationBubble,
} as const;

interface DivinationProps {
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
}

/** A little game about the member's voice. */
export function Divination({ navigator, buttonClickEvent }: DivinationProps) {
  const { enableVoiceDivination, enableOrlemCatDivination } = useUser() ?? {};
  const game = (enableVoiceDivination && voice) || (enableOrlemCatDivination && cat);
  if (!game) return null;
  const { screen, picture, title, text, buttonName } = game;
  function open() {
    buttonClickEvent(buttonName);
    navigator.push({ screen, ...withoutBar });
  }
  return (
    <Tappable aria-label={`${title} ${text}`} onPress={open} style={styles.game}>
      <Image source={ImageAssets[picture]} style={styles.picture} />
      <View>
        <Text style={[textStyles.caption, styles.title]}>{title}</Text>
        <Text style={textStyles.caption}>{text}</Text>
      </View>
    </Tappable>
  );
}

const { space, touch } = getTheme();
const styles = StyleSheet.create({
  game: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.s,
  },
  picture: { width: 44, height: 44 },
  title: { fontWeight: '700', color: '#FFC08F' },
});
