/*
 * Lists the places where matches can begin as radio rows: the phone's own place first, then the
 * kept ones, with a button at the foot for adding another. The rows hold no state. A press passes
 * a gate from `useMoveGates` and changes the `matchPlaces` store, which renders the screen again
 * with the mark on the new row. The section for kept places, with its hint, is left out while
 * there are none.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { EventTracker } from '@/core/tracking/EventTracker';
import { FlyerMode } from '@/core/tracking/TrackingEvents';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { CheckRow } from '@/ui/CheckRow';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { detailOf, titleOf } from '@/ui/places/placeTexts';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { chooseOwnPlace, choosePicked, loadMatchPlaces, matchPlaces } from '../state/matchPlaces';
import { useMoveGates } from '../state/useMoveGates';

/** The choice where matches begin: at the phone's place, or at one picked on the map. */
export default function LocationSettingView({
  navigator,
}: ScreenProps<'views.LocationSettingView'>) {
  useScreenTracking('LocationSettingView');
  // Nothing waits for the promise, because the store hook below renders again when the places
  // arrive. The storage is read once for all callers until logout, while the phone's place is
  // asked for at each mount.
  useEffect(() => {
    EventTracker.trackEvent(FlyerMode.Show);
    loadMatchPlaces();
  }, []);
  // `chosen` is undefined for the phone's place and 0 for the first picked one, so it must be
  // compared with `===` and not tested for truth.
  const { own, picked, chosen } = matchPlaces.use();
  // Both gates return a press handler, so calling them during render runs nothing yet. `withPlan`
  // is built on `inReach`: a refused phone place blocks the picked rows too, even for members with
  // the plan.
  const { inReach, withPlan } = useMoveGates(navigator);
  const { bottom } = useSafeAreaInsets();
  // The row keeps room for the name, which loads.
  const whereIAm = own
    ? own.info && titleOf(own.info)
    : Strings.locationSettingView_locationDisable;

  return (
    <SceneContainer>
      <ScrollView role="radiogroup">
        <Heading text={Strings.locationSettingView_currentLocation} />
        <CheckRow
          title={Strings.locationSettingView_userLocation}
          detail={whereIAm ?? ' '}
          isChosen={chosen === undefined}
          onPress={inReach(FlyerMode.ClickCurrentLocation, chooseOwnPlace)}
        />
        {picked.length > 0 && (
          <>
            <Heading text={Strings.locationSettingView_customLocation} />
            {picked.map(({ lat, lon, info }, index) => (
              <CheckRow
                // biome-ignore lint/suspicious/noArrayIndexKey: the same place may be picked twice
                key={`${index} ${lat} ${lon}`}
                title={titleOf(info)}
                detail={detailOf(info)}
                isChosen={chosen === index}
                onPress={withPlan(FlyerMode.ClickLocationHistory, () => choosePicked(index))}
              />
            ))}
            <Text style={[textStyles.small, styles.hint]}>{Strings.locationSettingView_hint}</Text>
          </>
        )}
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: space.l + bottom }]}>
        <LinearGradientButton
          icon="icon_locate"
          text={Strings.locationSettingView_addLocation}
          action={withPlan(FlyerMode.ClickAddLocation, () =>
            navigator.push({
              screen: 'views.LocationFilterView',
              title: Strings.locationSettingView_addLocation,
            }),
          )}
        />
      </View>
    </SceneContainer>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" style={[textStyles.small, styles.heading]}>
    {text}
  </Text>
);

/**
 * The component above can use `space` although it is declared here, since rendering starts only
 * after the module has been evaluated.
 */
const { space } = getTheme();
const styles = StyleSheet.create({
  heading: {
    alignSelf: 'flex-start',
    paddingHorizontal: space.l,
    paddingTop: space.xl,
    paddingBottom: space.xs,
  },
  hint: { alignSelf: 'flex-start', padding: space.l },
  foot: { paddingHorizontal: space.l, paddingTop: space.s },
});
