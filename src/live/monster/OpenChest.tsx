/*
 * Shows the room's chest as one pressable row while no monster is here and the chest is open. The
 * outer component reads the room's monster part and decides whether there is anything to show. The
 * inner one takes over with a chest that surely exists, counts down to its end and hands a press
 * to the room's `grab`. It keeps no result of its own: what becomes of the chest comes back
 * through `chest.use()`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../room/useRoom';
import type { Chest } from './state/chest';

/** The open chest, for everybody in the room. */
export default function OpenChest() {
  const { useIsHere, chest: shown } = useRoom().monster;
  const chest = shown.use();
  const isAlone = !useIsHere();
  // Without a chest, or with one that is still closed, nothing is drawn. The key mounts the row
  // anew for a chest with another start, so no busy state passes from one chest to the next.
  return isAlone && chest?.isOpen && <Grabbing key={chest.startsAt} chest={chest} />;
}

function Grabbing({ chest }: { chest: Chest }) {
  const { grab } = useRoom().monster;
  const { isBusy, once } = useOneAtATime();
  const seconds = useSecondsLeft(chest.endsAt);
  // One text serves the label and the pill, so the spoken and the visible countdown can't differ.
  const text = `${Strings.monster_treasure_box_countdown} ${seconds}s`;
  return (
    <Tappable
      aria-label={`${Strings.monsterChest}, ${text}`}
      aria-busy={isBusy}
      onPress={() => once(() => grab(chest))}
      style={[styles.row, isBusy && styles.busy]}
    >
      <Loop from={{ rotate: -5 }} to={{ rotate: 5 }} ms={260} swings>
        <Image source={ImageAssets.img_treasure_monster} style={styles.chest} />
      </Loop>
      <LinearGradient
        colors={['rgba(255, 0, 46, 0.9)', 'rgba(255, 184, 0, 0.9)']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.pill}
      >
        <Text style={[textStyles.small, styles.text]}>{text}</Text>
      </LinearGradient>
    </Tappable>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', padding: space.xs },
  busy: { opacity: 0.5 },
  chest: { width: 64, height: 64 },
  pill: { paddingHorizontal: space.l, paddingVertical: 6, borderRadius: radius.round },
  text: {
    fontWeight: '700',
    color: 'white',
    fontVariant: ['tabular-nums'],
    textShadowColor: 'black',
    textShadowRadius: 3,
  },
});
