/*
 * Shows one picture and turns touch, keys and screen reader actions into the same few requests to
 * the grid: lift, carry, drop, move by some places, delete or explain. It changes nothing itself,
 * and place, count and lifted state come from the grid. A picture still in review is covered by a
 * label, has no delete button, and explains itself when tapped.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Picture } from '@/models/Picture';
import { isRightToLeft } from '@/platform/lang';
import { readerActions } from '@/platform/spoken';
import { textStyles } from '@/ui/textStyles';
import { COLUMNS } from '../state/order';
import { thumbOf } from '../state/pictures';
import { useHold } from '../state/useHold';
import { RemoveMark } from './RemoveMark';

interface PictureTileProps {
  picture: Picture;
  /**
   * Counts from zero; screen readers are told place + 1, so the first picture is 1 of count.
   */
  place: number;
  count: number;
  isLifted: boolean;
  onLift: () => void;
  /**
   * Takes its values from useHold and passes them on untouched.
   */
  onCarry: (dx: number, dy: number) => void;
  onDrop: () => void;
  /** Moves it by this many places. */
  onMove: (by: number) => void;
  onDelete: () => void;
  /** Explains why it is not shown yet. */
  explain: () => void;
}

/** One of the member's pictures. It can be moved by dragging or by the arrow keys. */
export function PictureTile({
  picture,
  place,
  count,
  isLifted,
  onLift,
  onCarry,
  onDrop,
  onMove,
  onDelete,
  explain,
}: PictureTileProps) {
  const isPending = picture.review_status === 'pending';
  // Does nothing for a picture that is not pending. Tap, Enter and the spoken activate action all
  // come here.
  const press = () => isPending && explain();
  const finger = useHold({ onLift, onMove: onCarry, onDrop, onTap: press });
  const onKeyDown = (event: { key: string; preventDefault(): void }) => {
    if (event.key === 'Enter') press();
    // Left and right follow what is seen: in a right-to-left language the next picture is on the
    // left, so ArrowRight moves by -1 there.
    const ahead = isRightToLeft() ? -1 : 1;
    // Up and down jump a whole row, which is COLUMNS places in the list. The grid checks the ends,
    // so the tile need not.
    const ways: Readonly<Record<string, number>> = {
      ArrowRight: ahead,
      ArrowLeft: -ahead,
      ArrowDown: COLUMNS,
      ArrowUp: -COLUMNS,
    };
    const by = ways[event.key];
    // Other keys, Enter among them, keep their default behaviour.
    if (!by) return;
    // Prevents scrolling.
    event.preventDefault();
    onMove(by);
  };
  // The remove mark is a sibling of the frame, not a child, so pressing it stays apart from the
  // frame's hold and tap handlers. The cast to object lets onKeyDown through without a check
  // against the props of View.
  return (
    <View style={styles.cell}>
      <View
        accessible
        accessibilityRole="adjustable"
        tabIndex={0}
        aria-label={Strings.picture}
        aria-valuenow={place + 1}
        aria-valuemin={1}
        aria-valuemax={count}
        aria-valuetext={String(place + 1)}
        accessibilityActions={readerActions('increment', 'decrement', 'activate')}
        onAccessibilityAction={({ nativeEvent: { actionName } }) =>
          actionName === 'activate' ? press() : onMove(actionName === 'increment' ? 1 : -1)
        }
        {...finger}
        {...({ onKeyDown } as object)}
        style={[styles.frame, isLifted && styles.lifted]}
      >
        <Image source={{ uri: thumbOf(picture), cache: 'force-cache' }} style={styles.picture} />
        {isPending && (
          <View style={styles.cover}>
            <Text style={[textStyles.caption, styles.review]}>{Strings.pictureCell_review}</Text>
          </View>
        )}
      </View>
      {!isPending && <RemoveMark onPress={onDelete} />}
    </View>
  );
}

const { surface, space, radius } = getTheme();
/**
 * The padding is the gap that the grid counts into each cell. It also leaves the remove mark room
 * to overlap the picture's corner.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, paddingTop: space.l, paddingStart: space.l },
  frame: { flex: 1, borderRadius: radius.m, userSelect: 'none' },
  lifted: { boxShadow: '0 12px 28px rgba(0,0,0,0.6)' },
  picture: { flex: 1, borderRadius: radius.m, backgroundColor: surface.high },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.m,
    backgroundColor: 'rgba(10,10,12,0.66)',
  },
  review: { fontWeight: '700', color: 'white' },
});
