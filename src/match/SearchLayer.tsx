import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { getTheme, hh } from '@/core/Theme';
import { changeTab, useSelectedTab } from '@/main/mainTabs';
import { minimizeWaitingView, useMatchLine } from '@/main/matchLine';
import type { Navigator } from '@/platform/navigator/types';
import { MatchingBubble } from './components/MatchingBubble';
import WaitingScreen from './screens/WaitingScreen';

/** What the main screen shows of the search over its tabs: the line itself, or a bubble that leads back to it. */
export default function SearchLayer({ navigator }: { navigator: Navigator }) {
  const line = useMatchLine();
  const isElsewhere = useSelectedTab() !== 'match';
  return (
    <>
      {line.waitingBubbleVisible && isElsewhere && (
        <MatchingBubble
          isBoostOffered={Boolean(line.fastMatchEnabled && !line.fastMatchSuccess)}
          onPress={() => changeTab('match')}
        />
      )}
      <Sliding isVisible={Boolean(line.isWaitingViewVisible)}>
        <WaitingScreen navigator={navigator} hide={() => minimizeWaitingView(navigator)} />
      </Sliding>
    </>
  );
}

/** Comes up from below, and is there until it has gone down again. */
function Sliding({ isVisible, children }: { isVisible: boolean; children: ReactNode }) {
  const [isThere, setThere] = useState(isVisible);
  const place = useRef(new Animated.Value(0)).current;
  if (isVisible && !isThere) setThere(true);
  useEffect(() => {
    const movement = Animated.timing(place, {
      toValue: isVisible ? 1 : 0,
      duration: getTheme().motion.calm,
      useNativeDriver: true,
    });
    movement.start(({ finished }) => finished && !isVisible && setThere(false));
    return () => movement.stop();
  }, [place, isVisible]);
  if (!isThere) return null;
  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [hh, 0] });
  return (
    <Animated.View style={[styles.layer, { transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: StyleSheet.absoluteFill });
