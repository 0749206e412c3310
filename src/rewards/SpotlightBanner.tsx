import { Image, StyleSheet, Text, View } from 'react-native';
import { getIsSpotlightActive, isSpotlightEnable } from '@/core/session/spotlight';
import { getTheme } from '@/core/Theme';
import { Feature, SpotlightBtn } from '@/core/tracking/ButtonNames';
import type { ScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { isRightToLeft } from '@/platform/lang';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { openSpotlightPanel } from './openSpotlightPanel';

/** Offers the spotlight to whoever looks who has looked at them. */
export function SpotlightBanner({ spotlightEvent }: Pick<ScreenTracking, 'spotlightEvent'>) {
  if (!isSpotlightEnable() || getIsSpotlightActive()) return null;
  const source = SpotlightBtn.BannerBuy;
  function open() {
    openSpotlightPanel(source);
    spotlightEvent({ source, feature: Feature.Spotlight });
  }
  return (
    <Tappable aria-label={Strings.spotlight_banner_title} onPress={open} style={styles.banner}>
      <Image
        source={ImageAssets.image_banner_spotlight}
        resizeMode="cover"
        style={[styles.picture, isRightToLeft() && styles.turned]}
      />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[textStyles.small, styles.text]}>
          {Strings.spotlight_banner_subtitle}
        </Text>
        <Text numberOfLines={2} style={[textStyles.strong, styles.text, styles.title]}>
          {Strings.spotlight_banner_title}
        </Text>
      </View>
      <Text style={[textStyles.strong, styles.go]}>{Strings.spotlight_banner_cta}</Text>
    </Tappable>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  banner: {
    height: 70,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginHorizontal: space.l,
    marginVertical: space.s,
    paddingStart: space.l,
    // The cat looks out at the end.
    paddingEnd: 76,
    overflow: 'hidden',
    borderRadius: radius.m,
  },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  turned: { transform: [{ scaleX: -1 }] },
  words: { flex: 1 },
  text: { color: 'white' },
  title: { lineHeight: 20 },
  go: {
    overflow: 'hidden',
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.32)',
  },
});
