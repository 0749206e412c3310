import { OrlemCatDivinationBtn, VoiceDivinationBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { withoutBar } from '@/ui/banners/openBanner';
import { ImageAssets } from '@/ui/images';
import { Teaser } from '@/ui/Teaser';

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
  return <Teaser picture={ImageAssets[picture]} title={title} text={text} onPress={open} />;
}
