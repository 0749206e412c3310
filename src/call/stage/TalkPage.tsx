import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme, hh } from '@/core/Theme';
import { type Stage, stageIn } from './stageIn';

interface TalkPageProps {
  /** The partner's name and facts. */
  head: ReactNode;
  /** Draws the two faces in the free space. */
  stage: (place: Stage) => ReactNode;
  /** The status and the controls. */
  foot: ReactNode;
}

/** The layout of all talks between two people. */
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
  // High enough for all contents, so that the stage never moves.
  foot: { minHeight: 218, justifyContent: 'flex-end' },
});
