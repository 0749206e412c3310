/*
 * Shows the people in the room in a sheet, from two sources. The paged list comes from the API,
 * while the requests above it are taken from the live seats and change with them. Accepting a
 * request goes through the room's seats, and its row leaves once the entry's type is no longer
 * RaiseHand.
 */
import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { EmptyState } from '@/ui/EmptyState';
import { faceOf } from '@/ui/faceOf';
import { PagedListView } from '@/ui/PagedListView';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { roomFace } from '../room/roomFace';
import { useRoom } from '../room/useRoom';
import { type OnAirEntry, onAirType } from './seating';

declare module '../panels/createPanels' {
  interface RoomPanels {
    viewers: Record<never, never>;
  }
}

const LIMIT = 30;

/** Who listens. For the host those who want to speak stand first. */
export default function Viewers({ close }: PanelProps) {
  const { about, seats, isHost } = useRoom();
  const { onAir } = seats.use();
  const { roomHistoryId = '' } = about.get();
  // The seats redraw this panel whenever they change. The list is kept between those redraws, as a
  // new one would lose the pages already loaded. Only another `roomHistoryId` makes a new list.
  const viewers = useMemo(
    () =>
      createPagedList<User>({
        // An answer without users counts as an empty page.
        fetch: async (page) =>
          (await ApiClient.sharedInstance().fetchJoinedUsers({
            ...page,
            room_history_id: roomHistoryId,
          })) ?? [],
        keyOf: ({ id }) => id,
        limit: LIMIT,
      }),
    [roomHistoryId],
  );
  // Guests get an empty list here, so they see neither the requests nor the button to accept them.
  // `Object.values` puts whole-number keys in ascending order, so requests stand by member id and
  // not by the time they were made.
  const asking = isHost
    ? Object.values(onAir).filter(({ type }) => type === onAirType.RaiseHand)
    : [];
  return (
    <PanelSheet title={Strings.angelRadioView_viewerListTitle} close={close}>
      <View style={styles.list}>
        {asking.map((entry) => (
          <Request key={entry.id} entry={entry} />
        ))}
        <PagedListView
          list={viewers}
          draw={(user) => (
            <Row>
              <Avatar source={faceOf(user)} size={32} />
              <Text style={textStyles.body}>{user.name}</Text>
            </Row>
          )}
          empty={<EmptyState title={Strings.angelRadioView_viewerListEmptyTitle} />}
        />
      </View>
    </PanelSheet>
  );
}

function Request({ entry }: { entry: OnAirEntry }) {
  const room = useRoom();
  const { id = '', username } = entry;
  // A false answer from `acceptOnAir` means that no seat was given, and the host is told that the
  // seats are full. On success nothing more is done here, as the seats bring the change.
  function accept() {
    if (room.seats.acceptOnAir(id)) return;
    room.handleShowAppHint({
      icon: 'icon_report',
      text: Strings.onAirListView_onAirUserFull,
    });
  }
  return (
    <View style={styles.request}>
      <Avatar source={roomFace(entry)} size={32} />
      <Text numberOfLines={1} style={[textStyles.body, styles.name]}>
        {username}
      </Text>
      <Button tone="plain" text={Strings.angelRadioView_userOnMicButton} onPress={accept} />
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  list: { height: 300 },
  request: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1 },
});
