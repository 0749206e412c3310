/*
 * Draws one live seat: the face, the marks over it, the name, and the gifts received. Places
 * passes in the entry and its number, and `useSeatActions` supplies what the presses do. A free or
 * veiled seat has no id, and so no press target, marks or gifts. The sizes exported here are
 * shared with Places, Stage and StagePreview, so a change moves those layouts as well.
 */
import { StyleSheet, Text, View } from 'react-native';
import { equalMe } from '@/core/session/member';
import type { Id } from '@/core/session/state';
import { getTheme, ww } from '@/core/Theme';
import { commafy, toWhom } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import { isVeiled, type OnAirEntry, onAirType } from '../seating';
import { useSeatActions } from '../state/useSeatActions';
import { Medal } from './Medal';
import { SeatFace } from './SeatFace';

/**
 * Also the props of StagePreview's still cell, as Places accepts either component.
 */
export interface MicSeatCellProps {
  entry: OnAirEntry;
  /** Counted from 1. */
  place: number;
  isLarge?: boolean;
}

/** The sizes of the faces with their rings, the line below them, and the gifts' total. */
export const LARGE = 92;
export const SEAT = 64;
export const WORDS = 16;
/**
 * Received hangs below the cell without taking up space in it. Places leaves this much between
 * rows and under the last one, which holds its 14 points of height.
 */
export const RECEIVED = 16;

/** Four fit in a row, even on the narrowest screen. */
export const CELL = Math.min(82, (ww - 2 * getTheme().space.l) / 4);

/** One seat, with its member, their microphone, and the gifts' total. */
export function MicSeatCell({ entry, place, isLarge = false }: MicSeatCellProps) {
  const { isHost, isHostedBy, about } = useRoom();
  // Only the host's own seat can be away; for other entries this is false even while the host is
  // offline.
  const isAway = about.usePart(({ hostOffline }) => hostOffline && isHostedBy(entry.id));
  const { open, leave } = useSeatActions(entry);
  const { id, username, type } = entry;
  const isMe = equalMe({ id });
  // Place 1 never gets the cross, as it is the host's. From place 2 on, the host has it on each
  // seat with an id, and a guest only on their own.
  const mayEnd = id !== undefined && place > 1 && (isHost || isMe);
  const size = isLarge ? LARGE : SEAT;
  const face = <SeatFace entry={entry} size={size} />;
  // The seat is dimmed while its host is offline, and while a member has been granted it but is
  // not on the microphone yet. The cross lies beside the face's press target and not inside it, so
  // that pressing it does not also open the member.
  return (
    <View style={[styles.cell, (isAway || type === onAirType.GetTicket) && styles.connecting]}>
      <View>
        {id === undefined ? (
          face
        ) : (
          <Tappable aria-label={username} onPress={open}>
            {face}
            <Medal id={id} size={size} />
          </Tappable>
        )}
        {type === onAirType.Mute && id !== undefined && (
          <View style={[styles.mark, styles.muted]}>
            <Icon name="icon_mic_off" size={14} color={olNight} />
          </View>
        )}
        {mayEnd && (
          <Tappable
            aria-label={
              isMe ? Strings.leaveSeat : toWhom(Strings.angelRadioView_kickUserOutButton, username)
            }
            onPress={leave}
            style={styles.end}
          >
            <View style={[styles.mark, styles.cross]}>
              <Icon name="icon_close" size={12} />
            </View>
          </Tappable>
        )}
      </View>
      <Text numberOfLines={1} style={[textStyles.caption, id !== undefined && styles.name]}>
        {isVeiled(entry) ? Strings.takenSeat : username}
      </Text>
      {id !== undefined && <Received id={id} />}
    </View>
  );
}

/** The cans given to a member in this room. Their place is reserved, so that the first ones move nothing. */
function Received({ id }: { id: Id }) {
  // The totals are keyed by the id as text. A member who is not among them has received 0, and
  // then nothing is drawn.
  const count = useRoom().gifts.totals.usePart(
    ({ giftReceivers }) => giftReceivers[String(id)]?.count ?? 0,
  );
  if (count === 0) return null;
  return (
    <View style={styles.received}>
      <Icon name="icon_gift" size={10} color={text.quiet} />
      <Text style={styles.count}>{commafy(count)}</Text>
    </View>
  );
}

const { olNight, olRed, radius, space, text, touch } = getTheme();
/**
 * The cross is centred in a larger touch area, which is shifted to make up for it. If `touch` were
 * 44, the area would stand (44 - 24) / 2 + 2 = 12 below the face and 14 past its end. The visible
 * mark then sits at -2 and -4, mirroring the muted mark on the other side.
 */
const MARK = 24;
const styles = StyleSheet.create({
  cell: { width: CELL, alignItems: 'center' },
  connecting: { opacity: 0.6 },
  name: { color: text.normal },
  mark: {
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  muted: {
    position: 'absolute',
    bottom: -2,
    start: -4,
    backgroundColor: 'white',
    pointerEvents: 'none',
  },
  // The touch area extends away from the face.
  end: {
    position: 'absolute',
    bottom: -(touch - MARK) / 2 - 2,
    end: -(touch - MARK) / 2 - 4,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: { backgroundColor: olRed },
  received: {
    position: 'absolute',
    top: '100%',
    height: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
  },
  count: { fontSize: 10, lineHeight: 14, color: text.quiet },
});
