/*
 * Offers an event as a row whose press looks up the host's catnip, turns it into a level with
 * eventLevel and shows that in a dialog. The lookup runs inside once, and isBusy from the same
 * hook puts a spinner in place of the picture meanwhile.
 */
import { Image, StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import type { RankLevelEvent } from '@/core/config/liveRooms';
import { useOneAtATime } from '@/core/useOneAtATime';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { SheetRow } from '@/ui/panel/SheetRow';
import { Spinner } from '@/ui/Spinner';
import { useRoom } from '../../room/useRoom';
import { eventLevel } from '../state/eventLevel';

/** An event with levels for hosts. A press loads this host's level. */
export function StreamerEventRankBadge({ event }: { event: RankLevelEvent }) {
  const { host, navigator } = useRoom();
  const { isBusy, once } = useOneAtATime();
  const { title, iconUrl, iconBackgroundColor, currentEventName } = event;
  const lookUp = () =>
    once(async () => {
      const user_id = host.id ?? '';
      // Without data the first level is shown.
      const reply = await ApiClient.sharedInstance()
        .fetchStreamerEventCatnip({ event: currentEventName, user_id })
        .catch(() => undefined);
      // A failed request, a reply without users and a user without catnip all reach eventLevel as
      // undefined. Only the request's errors are caught above, not those of the dialog.
      const card = eventLevel(event, reply?.users?.[0]?.catnip);
      (await catalog()).liveStreamerRankDialog(navigator, card);
    });
  return (
    <SheetRow
      text={title}
      leading={
        <View style={[styles.icon, !isBusy && { backgroundColor: iconBackgroundColor }]}>
          {isBusy ? (
            <Spinner size={20} />
          ) : (
            iconUrl && <Image source={{ uri: iconUrl }} style={styles.picture} />
          )}
        </View>
      }
      onPress={lookUp}
    />
  );
}

/**
 * The box keeps its 24 points for the picture and for the smaller spinner, so the title doesn't
 * move during a lookup.
 */
const styles = StyleSheet.create({
  icon: { width: 24, height: 24, overflow: 'hidden', borderRadius: 4 },
  picture: { width: 24, height: 24 },
});
