/*
 * Lets the member set a position by moving a map under a fixed pin. `PlacePicker` reports each
 * move, `useMapPick` holds the place along with what is known of the area, and the text above the
 * map shows it as words or coordinates. The button in the bar runs `confirm`, which asks first and
 * hands the place to `send`; that stores it and closes the screen.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Constants } from '@/core/Constants';
import { setAsyncStorageItem } from '@/core/keep';
import { getTheme } from '@/core/Theme';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { AreaInfo } from '@/platform/geocoder/types';
import type { ScreenProps } from '@/platform/navigator/types';
import { StatusText } from '@/platform/spoken';
import { ImageAssets } from '@/ui/images';
import { BarButton, BarText } from '@/ui/navbar/BarButton';
import type { NamedPlace } from '@/ui/places/NamedPlace';
import { PlacePicker } from '@/ui/places/PlacePicker';
import { cityOf } from '@/ui/places/placeTexts';
import { useMapPick } from '@/ui/places/useMapPick';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';

/**
 * Coordinates are shortened for display only: 25.0339 is shown as 25.03, while `send` stores the
 * full number.
 */
const DECIMALS = 2;
/**
 * The pin's height is also its bottom margin. Together they make a block of 100 that is centred,
 * so the picture fills the upper 50 and its lower edge lies on the middle of the map. Change the
 * height without the margin and the pin points beside the place that is sent.
 */
const PIN = 50;

/** For members whose phone cannot tell its place: they move the map until the pin stands where they are. */
export default function LocationView({
  navigator,
  setPermissionStatus,
}: ScreenProps<'views.LocationView'>) {
  useScreenView('LocationView');
  // The initializer function keeps one tracker for the life of the screen instead of building one
  // at each render.
  const [tracker] = useState(() => new ScreenTracker('LocationView'));
  const { place, setPlace, info, isMoving } = useMapPick(undefined);
  const { top } = useSafeAreaInsets();
  const mayChangeLater = useUser()?.enableMatchChangeLocationExperiment;

  // The stored object says `latitude` and `longitude`, where the picked place says `lat` and
  // `lon`; readers of the key depend on the long names.
  function send({ lat: latitude, lon: longitude }: NamedPlace) {
    tracker.trackAction('SendLocation');
    setPermissionStatus?.();
    // The write is not awaited, so the screen closes without waiting for the storage.
    void setAsyncStorageItem(Constants.LOCATION_KEY, { latitude, longitude });
    navigator.pop();
  }

  function confirm() {
    // Without a place there is nothing to send, so the member gets the message and no question.
    // Past this line `place` is known to exist, and the confirm button sends the one that was
    // current when the question opened.
    if (!place) return alert(Strings.currentLocationError);
    alert(
      Strings.setLocation,
      mayChangeLater ? Strings.setLocationDesc1 : Strings.setLocationDesc,
      [
        { text: Strings.cancel, style: 'cancel', onPress: () => tracker.trackAction('Cancel') },
        { text: Strings.confirm, onPress: () => send(place) },
      ],
    );
  }

  return (
    <SceneContainer>
      <View style={[styles.bar, { paddingTop: top }]}>
        <View style={styles.side} />
        <Text role="heading" style={textStyles.title}>
          {Strings.location}
        </Text>
        <View style={styles.side}>
          <BarButton label={Strings.ok} onPress={confirm}>
            <BarText style={styles.ok}>{Strings.ok}</BarText>
          </BarButton>
        </View>
      </View>
      <View style={styles.texts}>
        <StatusText numberOfLines={2} style={[textStyles.strong, isMoving && styles.leaving]}>
          {place
            ? Strings.formatString(Strings.currentLocation, ...wordsFor(place, info))
            : Strings.currentLocationError}
        </StatusText>
        <Text style={textStyles.small}>
          {mayChangeLater ? Strings.currentLocationDesc1 : Strings.currentLocationDesc}
        </Text>
      </View>
      <View style={styles.map}>
        <PlacePicker
          label={Strings.currentLocationError}
          onMoved={({ latitude, longitude }) => setPlace({ lat: latitude, lon: longitude })}
          mark={
            <View style={styles.middle}>
              <Image source={ImageAssets.pin} style={styles.pin} />
            </View>
          }
          style={StyleSheet.absoluteFill}
        />
      </View>
    </SceneContainer>
  );
}

/** The city and its country. The sea, the countryside and what has no name yet have coordinates. */
const wordsFor = ({ lat, lon }: NamedPlace, info?: AreaInfo): readonly [string, string] =>
  info?.country && cityOf(info)
    ? [cityOf(info), info.country]
    : [lat.toFixed(DECIMALS), lon.toFixed(DECIMALS)];

const { olBlue, space } = getTheme();
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  side: { flex: 1, alignItems: 'flex-end' },
  ok: { color: olBlue },
  texts: { gap: space.s, padding: space.l, paddingTop: 0 },
  leaving: { opacity: 0.5 },
  map: { flex: 1, overflow: 'hidden' },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  // Its tip stands in the middle.
  pin: { width: PIN, height: PIN, marginBottom: PIN },
});
