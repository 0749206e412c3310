/*
 * Draws the health as a filled track with the numbers over it, and a countdown beside it near the
 * end. The health comes in as a property, while the maximum and the end time are taken from the
 * monster's record.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { monsterCountdown } from '@/core/time/clockTexts';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { commafy } from '@/core/wording';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import type { RadioMonster } from '../state/RadioMonster';

/**
 * The limit itself counts: the timer appears with 60 seconds left, not with 61.
 */
const LAST_SECONDS = 60;

interface HealthBarProps {
  monster: RadioMonster;
  hp: number;
  /** It is dying or leaving. */
  isOver: boolean;
}

/** The monster's health, and in its last minute also the time left. */
export function HealthBar({ monster, hp, isOver }: HealthBarProps) {
  // The service may leave out the maximum. The 1 then keeps the division below from giving NaN,
  // and any health from 1 up fills the bar.
  const { maxHp = 1, endTime = '' } = monster;
  const seconds = useSecondsLeft(Date.parse(endTime));
  // Health below zero is shown as 0, in the bar as well as in the numbers.
  const left = Math.max(0, hp);
  // 900 of 1,000 gives 90%. Health above the maximum, such as 1,200 of 1,000, stops at 100%. The
  // `as const` keeps the type a percentage, since a plain string isn't accepted as a width.
  const width = `${Math.min(100, (left / maxHp) * 100)}%` as const;
  return (
    <View style={styles.row}>
      <View style={styles.bar}>
        <Image source={ImageAssets.img_monster_progressbar} style={styles.frame} />
        <View style={styles.track}>
          <View style={[styles.fill, { width }]} />
        </View>
        <Text numberOfLines={1} style={[textStyles.caption, styles.text]}>
          HP {commafy(left)}/{commafy(maxHp)}
        </Text>
      </View>
      {seconds <= LAST_SECONDS && !isOver && (
        <Text role="timer" style={[textStyles.small, styles.text]}>
          {monsterCountdown(seconds * 1_000)}
        </Text>
      )}
    </View>
  );
}

const { space, radius } = getTheme();
/**
 * The frame and the track are laid out absolutely, so the text alone takes part in the bar's
 * layout and is centred in its 24 points.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  bar: { flex: 1, height: 24, justifyContent: 'center' },
  frame: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'stretch' },
  track: {
    ...StyleSheet.absoluteFill,
    margin: 4,
    overflow: 'hidden',
    borderRadius: radius.round,
  },
  fill: { height: '100%', borderRadius: radius.round, backgroundColor: '#F24592' },
  text: {
    textAlign: 'center',
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: 'white',
    textShadowColor: 'black',
    textShadowRadius: 3,
  },
});
