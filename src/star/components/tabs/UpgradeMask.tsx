/*
 * Fills the place of a masked list with a blurred picture, a hint and an upgrade button. The
 * content type decides between the visitors' picture and words and those shared by the other
 * lists. Presses on the mask and on the button are tracked under different names, but lead to the
 * same offer.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { determinePictureToUse } from '@/core/session/languages';
import { getTheme, ww } from '@/core/Theme';
import { UpgradeMaskBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Pressable } from '@/platform/pressable';
import { gradientGround } from '@/ui/gradientGround';
import { ImageAssets } from '@/ui/images';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { textStyles } from '@/ui/textStyles';
import type { ContentType } from '../../state/contentTypes';
import { offerUnmasking } from '../../state/paywalls';

interface UpgradeMaskProps {
  contentType: ContentType;
  navigator: Navigator;
}

/** Replaces a list that needs the membership. */
export function UpgradeMask({ contentType, navigator }: UpgradeMaskProps) {
  const { buttonClickEvent } = useScreenTracking('StarlistView');
  const isVisitors = contentType === 'whoViewsU';
  const base = isVisitors ? 'img_viewers' : 'img_star_hint';
  // A falsy gender, or no user at all, takes the picture with the suffix: 'img_viewers' becomes
  // 'img_viewers_male'.
  const picture = determinePictureToUse(useUser()?.gender ? base : (`${base}_male` as const));
  // Takes the name first and returns the handler, so both places share one path. The click is
  // reported before the offer is made.
  const press = (name: string) => () => {
    buttonClickEvent(name);
    offerUnmasking('see', contentType, navigator);
  };
  return (
    <Pressable focusable={false} onPress={press(UpgradeMaskBtn.ClickBlur)} style={styles.mask}>
      <Image source={ImageAssets[picture]} blurRadius={4} style={styles.picture} />
      <View style={[styles.offer, fade]}>
        <Text style={[textStyles.title, styles.text]}>
          {isVisitors ? Strings.upgrademask_whoViewsU_hint : Strings.upgrademask_nearby_hint}
        </Text>
        <LinearGradientButton
          text={isVisitors ? Strings.upgrademask_whoViewsU_cta : Strings.upgrademask_nearby_cta}
          action={press(UpgradeMaskBtn.ClickUpgrade)}
        />
      </View>
    </Pressable>
  );
}

/**
 * Goes from transparent to opaque at 40% of the height and stays opaque below. At the minimum
 * height of 280 that is 112 from the top.
 */
const fade = gradientGround('linear-gradient(#0A0A0C00, #0A0A0C 40%)');
const { olNight, space } = getTheme();
const styles = StyleSheet.create({
  mask: { flex: 1, overflow: 'hidden', justifyContent: 'flex-end', backgroundColor: olNight },
  picture: { position: 'absolute', top: 0, width: ww, height: 2 * ww },
  offer: { minHeight: 280, justifyContent: 'flex-end', gap: space.l, padding: space.xl },
  text: { textAlign: 'center' },
});
