/*
 * Opens a room through `RadioManager` when it mounts and draws whichever room the manager then
 * calls newest. The first render shows a pending view, since the room is opened only in the
 * effect. After that a swiped room goes into the pager and another into the plain view. The
 * effect's cleanup reports the closed screen to the manager.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { Navigator } from '@/platform/navigator/types';
import { PendingPart } from '@/ui/PendingPart';
import { roomParts } from '../../roomParts';
import { RoomPager } from '../components/RoomPager';
import { RoomView } from '../components/RoomView';
import { RadioManager } from '../RadioManager';
import type { RoomEntry } from '../Room';
import { TrackingContext } from '../useButtonReport';

RadioManager.setParts(roomParts);

/** The one screen of live rooms, for hosts and listeners. Closing it in whatever way leaves the room, unless it is minimized. */
export default function AngelRadioView({
  navigator,
  ...entry
}: RoomEntry & { navigator: Navigator }) {
  const { buttonClickEvent } = useScreenTracking('AngelRadioView');
  // The rest props form a new object on each render. The ref keeps the first one, so the effect
  // can depend on the navigator alone and doesn't reopen the room.
  const opened = useRef(entry);
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    RadioManager.open(opened.current, navigator);
    setOpen(true);
    return () => RadioManager.screenClosed(navigator);
  }, [navigator]);

  const newest = RadioManager.newest.use();
  // Before, another one may still be minimized.
  const room = isOpen ? newest : undefined;
  return (
    <TrackingContext value={buttonClickEvent}>
      <View style={styles.screen}>
        {room ? (
          room.isSwiped ? (
            <RoomPager room={room} />
          ) : (
            <RoomView room={room} />
          )
        ) : (
          <PendingPart />
        )}
      </View>
    </TrackingContext>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: getTheme().surface.ground },
});
