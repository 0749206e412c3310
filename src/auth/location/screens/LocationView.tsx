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
import type { ScreenProps } from '@/platform/navigator/types';
import { StatusText } from '@/platform/spoken';
import type { Place } from '@/platform/worldMap/types';
import { ImageAssets } from '@/ui/images';
import { BarButton, BarText } from '@/ui/navbar/BarButton';
import { PlacePicker } from '@/ui/PlacePicker';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';

const DECIMALS = 8;
const PIN = 50;

/** For members whose phone cannot tell its place: they move the map until the pin stands where they are. */
export default function LocationView({
  navigator,
  setPermissionStatus,
}: ScreenProps<'views.LocationView'>) {
  useScreenView('LocationView');
  const [tracker] = useState(() => new ScreenTracker('LocationView'));
  const [place, setPlace] = useState<Place>();
  const { top } = useSafeAreaInsets();
  const mayChangeLater = useUser()?.enableMatchChangeLocationExperiment;

  function send({ latitude, longitude }: Place) {
    tracker.trackAction('SendLocation');
    setPermissionStatus?.();
    void setAsyncStorageItem(Constants.LOCATION_KEY, { latitude, longitude });
    navigator.pop();
  }

  function confirm() {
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
        <BarButton label={Strings.ok} onPress={confirm}>
          <BarText style={styles.ok}>{Strings.ok}</BarText>
        </BarButton>
      </View>
      <View style={styles.texts}>
        {place && (
          <StatusText style={textStyles.strong}>
            {Strings.formatString(
              Strings.currentLocation,
              place.latitude.toFixed(DECIMALS),
              place.longitude.toFixed(DECIMALS),
            )}
          </StatusText>
        )}
        <Text style={textStyles.small}>
          {mayChangeLater ? Strings.currentLocationDesc1 : Strings.currentLocationDesc}
        </Text>
      </View>
      <View style={styles.map}>
        <PlacePicker
          label={Strings.currentLocationError}
          onMoved={setPlace}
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

const { olBlue, space } = getTheme();
const styles = StyleSheet.create({
  bar: { alignItems: 'flex-end', paddingHorizontal: space.s },
  ok: { color: olBlue },
  texts: { gap: space.s, padding: space.l, paddingTop: 0 },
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
