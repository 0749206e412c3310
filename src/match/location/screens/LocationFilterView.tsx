/*
 * Lets the member pick a place by moving a map under a fixed mark. Data runs in two directions:
 * `goal` tells the map where to go, and the map's movements go to `useMapPick`, which supplies the
 * address and the place to save. The reset button and the recommendations set a new goal.
 * Confirming stores the named place and closes the screen.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { NativeBridge } from '@/core/NativeBridge';
import { EventTracker } from '@/core/tracking/EventTracker';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { AdvancedFilter } from '@/core/tracking/TrackingEvents';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { isAndroid } from '@/platform/os';
import type { Place } from '@/platform/worldMap/types';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import type { NamedPlace } from '@/ui/places/NamedPlace';
import { PlacePicker } from '@/ui/places/PlacePicker';
import { useMapPick } from '@/ui/places/useMapPick';
import { SceneContainer } from '@/ui/SceneContainer';
import { MapMark } from '../components/MapMark';
import { RecommandPanel } from '../components/RecommandPanel';
import { findOwnPlace, matchPlaces, pickPlace } from '../state/matchPlaces';

/** The map's start without any known place: off the coast of Taiwan. */
const usual: NamedPlace = { lat: 23.05, lon: 120.03 };

/**
 * Translates between the two shapes of a position: stored places say `lat` and `lon`, the map says
 * `latitude` and `longitude`.
 */
const placeOnMap = ({ lat, lon }: NamedPlace): Place => ({ latitude: lat, longitude: lon });

function startOfMap(): NamedPlace {
  const { own, picked, chosen } = matchPlaces.get();
  // Compared with undefined because index 0 is a valid choice. If `chosen` is 2 and `picked` has
  // two entries, the lookup gives undefined and the member's own place follows, then the usual
  // one.
  return (chosen === undefined ? own : picked[chosen]) ?? own ?? usual;
}

/** The member moves the map under the mark to pick a place for matches. */
export default function LocationFilterView({ navigator }: ScreenProps<'views.LocationFilterView'>) {
  useScreenTracking('LocationFilterView');
  const [tracker] = useState(() => new ScreenTracker('LocationFilterView'));
  // Read for the first render and then kept, so later changes to the stored places do not shift
  // the start.
  const [start] = useState(startOfMap);
  /** The map's destination. */
  const [goal, setGoal] = useState(() => placeOnMap(start));
  const { setPlace, info, isMoving, named } = useMapPick(start);
  const { isBusy, once } = useOneAtATime();

  const reset = useEffectEvent(async () => {
    // An iPhone asks by itself when it looks for its place.
    if (isAndroid) await NativeBridge.requestPermissions();
    const isFound = await findOwnPlace();
    tracker.trackAction(isFound ? 'LocationPermissionAllow' : 'LocationPermissionDeny');
    // Read after the search has ended, so that a place stored in the meantime is seen.
    const { own } = matchPlaces.get();
    // Both are needed: a search that succeeds without a stored place still ends in the dialog.
    if (isFound && own) setGoal(placeOnMap(own));
    else PresetDialogs.locationDialog(navigator, tracker, 'changeLocation');
  });
  // Opening the screen does not look for the member's place; `reset` is handed to the button and
  // runs from there.
  useEffect(() => {
    EventTracker.trackEvent(AdvancedFilter.OpenMap);
    const component = 'button.LocationResetButton';
    const passProps = { reset: () => reset() };
    navigator.setButtons({ rightButtons: [{ id: 'report', component, passProps }] });
  }, [navigator]);

  // The name is awaited before the place is stored, and the screen closes last. If either step
  // rejects, `pop` is not reached and the member stays on the map.
  const confirm = () =>
    once(async () => {
      await pickPlace(await named());
      navigator.pop();
    });

  // A recommended place goes to the map and not to `setPlace`, so the picked place follows when
  // the map reports its movement.
  return (
    <SceneContainer>
      <PlacePicker
        label={Strings.currentLocationError}
        place={goal}
        onMoved={({ latitude, longitude }) => setPlace({ lat: latitude, lon: longitude })}
        mark={<MapMark />}
        style={StyleSheet.absoluteFill}
      />
      <RecommandPanel
        info={info}
        isMoving={isMoving}
        isBusy={isBusy}
        onConfirm={confirm}
        onPlace={(recommended) => setGoal(placeOnMap(recommended))}
      />
    </SceneContainer>
  );
}
