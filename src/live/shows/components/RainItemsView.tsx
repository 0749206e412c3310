/*
 * Moves small pictures across the screen in endless loops, with a second, quicker loop that sways
 * and tilts each one. The items are made once per mount, so other rain needs a new key, as
 * RoomLook gives it.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { hh, ww } from '@/core/Theme';
import { isRightToLeft } from '@/platform/lang';
import { Loop } from '@/platform/loop';
import { movementWanted } from '@/platform/movement';
import type { Pose } from '@/platform/movement/Pose';
import { ITEM, type RainInfo, rainItems } from '../state/rain';

const top = { translateY: -2 * ITEM };
const bottom = { translateY: hh + ITEM };
const tilt = ITEM / 5;

function way(direction = 1): [from: Pose, to: Pose] {
  if (direction === 0) return [top, bottom];
  // Direction 0 falls and 2 crosses; the rest, including the default of 1, rises.
  if (direction !== 2) return [bottom, top];
  // Crossing starts at the line's end: with a width of 390, x goes from 490 to -390, or from -490
  // to 390 from right to left. The items start at 0 then, not at their own place.
  const towards = isRightToLeft() ? -1 : 1;
  const halfway = { translateY: hh / 2 };
  return [
    { ...halfway, translateX: towards * (ww + 100) },
    { ...halfway, translateX: -towards * ww },
  ];
}

/** Small pictures that fall, rise or cross, each at its own speed. */
export function RainItemsView({ rainInfo }: { rainInfo: RainInfo }) {
  const [items] = useState(() => rainItems(rainInfo, ww));
  const [from, to] = way(rainInfo.direction);
  if (!movementWanted()) return null;
  return items.map(({ key, picture, place, ms, phase }) => (
    <View key={key} style={[styles.item, { start: rainInfo.direction === 2 ? 0 : place }]}>
      <Loop from={from} to={to} ms={ms} falls phase={phase}>
        <Loop
          from={{ translateX: -tilt, rotate: 7 }}
          to={{ translateX: tilt, rotate: -7 }}
          ms={700}
          swings
          phase={phase}
        >
          <Image source={picture} style={styles.picture} />
        </Loop>
      </Loop>
    </View>
  ));
}

const styles = StyleSheet.create({
  item: { position: 'absolute', top: 0 },
  picture: { width: ITEM, height: ITEM },
});
