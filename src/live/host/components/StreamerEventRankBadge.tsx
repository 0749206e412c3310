import { Image, StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import type { RankLevelEvent } from '@/core/config/liveRooms';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { Spinner } from '@/ui/Spinner';
import { sideways } from '@/ui/sideways';
import { Tappable } from '@/ui/Tappable';
import { useRoom } from '../../room/useRoom';
import { eventLevel } from '../state/eventLevel';

/** An event in which hosts reach levels. A press looks up how far this one has come. */
export function StreamerEventRankBadge({ event }: { event: RankLevelEvent }) {
  const { host, navigator } = useRoom();
  const { isBusy, once } = useOneAtATime();
  const { title, iconUrl, iconBackgroundColor, currentEventName } = event;
  const lookUp = () =>
    once(async () => {
      const user_id = host.id ?? '';
      // Of whom the event has heard nothing, the first level is shown.
      const reply = await ApiClient.sharedInstance()
        .fetchStreamerEventCatnip({ event: currentEventName, user_id })
        .catch(() => undefined);
      const card = eventLevel(event, reply?.users?.[0]?.catnip);
      (await catalog()).liveStreamerRankDialog(navigator, card);
    });
  return (
    <Tappable aria-busy={isBusy} onPress={lookUp} style={[sideways.part, styles.place]}>
      <View style={styles.chip}>
        {isBusy ? (
          <Spinner size={16} color={INK} />
        ) : (
          iconUrl && (
            <Image
              source={{ uri: iconUrl }}
              style={[styles.icon, { backgroundColor: iconBackgroundColor }]}
            />
          )
        )}
        <Text style={styles.title}>{title}</Text>
      </View>
    </Tappable>
  );
}

const INK = 'rgb(47, 46, 54)';
const { space, touch } = getTheme();
const styles = StyleSheet.create({
  place: { height: touch, justifyContent: 'center' },
  chip: {
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.xs,
    borderRadius: 4,
    backgroundColor: 'white',
  },
  icon: { width: 16, height: 16, borderRadius: 2 },
  title: { fontSize: 12, lineHeight: 16, color: INK },
});
