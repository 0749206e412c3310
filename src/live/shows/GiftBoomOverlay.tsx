import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRoom } from '../room/useRoom';
import { BANNER_HEIGHT, GiftBoomBanner } from './components/GiftBoomBanner';
import { SLIDE_MS, SlideIn } from './components/SlideIn';
import type { GiftRun } from './state/giftLanes';
import { useLingering } from './state/useLingering';

/** The latest gifts, two at a time. They enter the conversation afterwards. */
export default function GiftBoomOverlay() {
  const [first, second] = useRoom().giftBoom.use();
  const isEmpty = useLingering(first ?? second, SLIDE_MS) === undefined;
  const hasSecond = useLingering(second, SLIDE_MS) !== undefined;
  if (isEmpty) return null;
  return (
    <View aria-hidden>
      <Lane run={first} />
      {hasSecond && <Lane run={second} />}
    </View>
  );
}

/** Keeps the first lane's place while only the second is used. */
const Lane = memo(({ run }: { run?: GiftRun }) => {
  const shown = useLingering(run, SLIDE_MS);
  return (
    <View style={styles.lane}>
      {shown && (
        <SlideIn isLeaving={!run}>
          <GiftBoomBanner run={shown} />
        </SlideIn>
      )}
    </View>
  );
});

const styles = StyleSheet.create({ lane: { height: BANNER_HEIGHT + 4 } });
