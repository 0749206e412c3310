/*
 * Shows the bundle offer on a purple page: banner, sure gifts, cans, random packs, and a button to
 * buy. `useStairBundle` supplies the content, the price and the actions, while this view only
 * chooses what to draw for each state. Restoring purchases stays possible in all of them, and a
 * veil covers the page while a purchase or a restore is running.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { FailedState } from '@/ui/FailedState';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { CloseSheet } from '@/ui/panel/headParts';
import { offerPicture } from '@/ui/spokenPictures';
import { textStyles } from '@/ui/textStyles';
import { useIsBusy } from '../../state/openPaywalls';
import { restorePurchases } from '../../state/restore';
import { BundleTiles } from '../components/BundleTiles';
import { useStairBundle } from '../state/useStairBundle';

/** Cans and gifts together, for less than their single prices. */
export default function StairBundleView({ navigator }: ScreenProps<'views.StairBundleView'>) {
  useScreenTracking('StairBundleView');
  // Three states follow from these values. After a failure there is a retry and no buy button;
  // without a price the buy button is shown as busy; with a price it can be pressed. The content
  // is drawn as soon as it is there, whether or not a price is.
  const { content, price, hasFailed, retry, buy } = useStairBundle(navigator);
  const { top, bottom } = useSafeAreaInsets();
  // The hook in the last lines runs on each render because nothing returns before it. An early
  // return above would change the order of hooks, which React does not allow. The close button
  // comes after the scrolled page, so it lies on top of it, and the veil comes last to cover both.
  return (
    <LinearGradient colors={purple} style={styles.screen}>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: space.l + bottom }]}>
        <Image source={offerPicture('stair_bundle_banner')} style={styles.banner} />
        {hasFailed && <FailedState text={Strings.iapProductsNotLoad} retry={retry} />}
        {content && (
          <>
            <BundleTiles items={content.items} size={96} />
            {Boolean(content.cans) && (
              <Text style={styles.words}>
                {Strings.formatString(Strings.stairBundle_cans, content.cans ?? 0)}
              </Text>
            )}
            {content.randomPacks.map((pack) => (
              <BundleTiles key={pack.name} {...pack} size={64} />
            ))}
          </>
        )}
        {!hasFailed && (
          <View>
            {price ? (
              <LinearGradientButton text={price} action={buy} />
            ) : (
              <Button busy text={Strings.buy} />
            )}
            <View style={styles.discount}>
              <Image source={offerPicture('stair_discount')} style={styles.percent} />
            </View>
          </View>
        )}
        <Button tone="quiet" text={Strings.refreshPurchase} onPress={restorePurchases} />
        <Text style={styles.words}>{Strings.refreshPurchaseInfo}</Text>
      </ScrollView>
      <View style={[styles.close, { top }]}>
        <CloseSheet onPress={navigator.close} />
      </View>
      {useIsBusy() && <LoadingOverlay styles={styles.veil} />}
    </LinearGradient>
  );
}

const purple = ['#5B2BB5', '#2A1160', '#160A33'] as const;
const { space, surface } = getTheme();
/**
 * The banner's negative margins undo the padding of the page, so it reaches both edges. Its height
 * is 0.3854 of its width: about 154 at a width of 400. `flexGrow` with `flex-end` keeps a short
 * page at the bottom and still lets a long one scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1, justifyContent: 'flex-end', gap: space.l, padding: space.l },
  banner: { alignSelf: 'stretch', aspectRatio: 1 / 0.3854, marginHorizontal: -space.l },
  words: { ...textStyles.small, color: 'white', textAlign: 'center' },
  // On Android pictures block presses by default.
  discount: { position: 'absolute', start: space.s, top: 2, pointerEvents: 'none' },
  percent: { width: 72, height: 40 },
  close: { position: 'absolute', start: space.s },
  veil: { top: 0, bottom: 0, backgroundColor: surface.veil },
});
