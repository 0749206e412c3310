/*
 * Shows a room's listeners in a sheet and, for the host, the requests to speak above them.
 * Requests come from the seats' state and listeners from the paged list in the room's viewers
 * part. Somebody with a request is kept out of the rows below, so that the host doesn't see the
 * same person twice. Opening the panel asks for a refresh, which does nothing while the list is
 * fresh. Pressing a person opens the member card, and the button beside a request lets that person
 * speak.
 */
import { type ReactNode, useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { sameId } from '@/core/sameId';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { EmptyState } from '@/ui/EmptyState';
import { faceOf } from '@/ui/faceOf';
import { PagedListView } from '@/ui/PagedListView';
import { RowSkeleton } from '@/ui/RowSkeleton';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { roomFace } from '../room/roomFace';
import { useRoom } from '../room/useRoom';
import { type OnAirEntry, onAirType } from '../seats/seating';
import { PersonRow } from './components/PersonRow';

declare module '../panels/createPanels' {
  interface RoomPanels {
    /**
     * The empty record says that this panel is opened without data of its own.
     */
    viewers: Record<never, never>;
  }
}

/**
 * The skeleton takes the same two sizes as the loaded rows, so that nothing jumps when the rows
 * arrive.
 */
const FACE = 32;
const ROW = 56;

/** The listeners. The host sees requests to speak first. */
export default function Viewers({ close }: PanelProps) {
  const { seats, viewers, isHost } = useRoom();
  // Without void the effect would return the promise, which React would take for a cleanup
  // function.
  useEffect(() => void viewers.refresh(), [viewers]);
  const onAir = seats.usePart((state) => state.onAir);
  const { rows } = viewers.list.use();
  // For everybody but the host this is empty, so people who ask to speak stay among the ordinary
  // rows.
  const asking = isHost
    ? Object.values(onAir).filter(({ type }) => type === onAirType.RaiseHand)
    : [];
  // The array is new on each render, so a callback depending on it would be new as well. The
  // joined text compares by content: for ids 4 and 9 it stays "4,9" until the requests themselves
  // change. Ids are compared as text, so 7 and "7" are the same person.
  const askingIds = asking.map(({ id }) => String(id)).join();
  const onlyListens = useCallback(
    ({ id }: User) => !askingIds.split(',').includes(String(id)),
    [askingIds],
  );
  return (
    <PanelSheet title={Strings.angelRadioView_viewerListTitle} close={close}>
      <View style={styles.list}>
        <PagedListView
          list={viewers.list}
          headFirst
          head={
            <View>
              {asking.map((entry) => (
                <Request
                  key={entry.id}
                  entry={entry}
                  viewer={rows.find(({ id }) => sameId(id, entry.id))}
                />
              ))}
            </View>
          }
          shows={onlyListens}
          draw={(user) => <Viewer user={user} />}
          rowHeight={ROW}
          skeleton={<RowSkeleton face={FACE} height={ROW} />}
          empty={
            asking.length > 0 ? (
              <View />
            ) : (
              <EmptyState title={Strings.angelRadioView_viewerListEmptyTitle} />
            )
          }
        />
      </View>
    </PanelSheet>
  );
}

function Viewer({ user, action }: { user: User; action?: ReactNode }) {
  const { panels } = useRoom();
  const { id, name, gender, profilePicture } = user;
  // The thumbnail is enough for the card's first view; the full picture stands in when there is
  // none.
  const avatar = profilePicture?.thumb?.url ?? profilePicture?.url;
  return (
    <PersonRow
      person={user}
      face={<Avatar source={faceOf(user)} size={FACE} />}
      action={action}
      onPress={
        id === undefined
          ? undefined
          : () => panels.showPanel('memberCard', { id, name, gender, avatar, fromViewers: true })
      }
    />
  );
}

/** A request to speak, with data from the list or from the request itself. */
function Request({ entry, viewer }: { entry: OnAirEntry; viewer?: User }) {
  const room = useRoom();
  // The request calls the name username, while the row and the card expect name.
  const { id = '', username: name, gender, avatar } = entry;
  function accept() {
    // A falsy answer means that the person was not let in, and the host is told that the seats are
    // full.
    if (room.seats.acceptOnAir(id)) return;
    room.handleShowAppHint({ icon: 'icon_report', text: Strings.onAirListView_onAirUserFull });
  }
  const letIn = (
    <Button
      tone="plain"
      text={Strings.angelRadioView_userOnMicButton}
      textStyle={styles.letIn}
      onPress={accept}
    />
  );
  // A loaded listener has a fuller profile than the request, so the ordinary row is used with the
  // button added. Somebody on a page not loaded yet is not found in rows and is drawn from the
  // request.
  if (viewer) return <Viewer user={viewer} action={letIn} />;
  return (
    <PersonRow
      person={{ ...entry, name }}
      face={<Avatar source={roomFace(entry)} size={FACE} />}
      action={letIn}
      onPress={() =>
        room.panels.showPanel('memberCard', { id, name, gender, avatar, fromViewers: true })
      }
    />
  );
}

const { linkBlue } = getTheme();
const styles = StyleSheet.create({
  list: { height: 300 },
  letIn: { color: linkBlue, fontWeight: '700' },
});
