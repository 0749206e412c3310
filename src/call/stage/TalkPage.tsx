import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme, hh } from '@/core/Theme';
import { type Stage, stageIn } from './stageIn';

interface TalkPageProps {
  /** Who the other one is. */
  head: ReactNode;
  /** Draws the two where there is room for them. */
  stage: (place: Stage) => ReactNode;
  /** How it stands, and what can be done. */
  foot: ReactNode;
}

/** How every talk between two people looks. */
export function TalkPage({ head, stage, foot }: TalkPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  const [place, setPlace] = useState<Stage>();
  return (
    <View style={[styles.page, { paddingTop: top + space.l, paddingBottom: bottom + BOTTOM }]}>
      {head}
      <View
        style={styles.stage}
        onLayout={({ nativeEvent }) => setPlace(stageIn(nativeEvent.layout))}
      >
        {place && stage(place)}
      </View>
      <View style={styles.foot}>{foot}</View>
    </View>
  );
}

const { space } = getTheme();
const BOTTOM = hh < 700 ? space.m : space.xl;
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  stage: { flex: 1 },
  // High enough for whatever stands there: the two on the stage keep their place.
  foot: { minHeight: 218, justifyContent: 'flex-end' },
});
