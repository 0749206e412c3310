import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme, hh } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import type { PageControls } from '@/platform/webPage/types';
import { PageFrame } from '@/ui/browser/PageFrame';
import { PendingPart } from '@/ui/PendingPart';
import { HEAD_AND_FOOT, HEIGHT } from '../panelHeight';

interface GameFrameProps {
  /** Without it the service is still opening the game. */
  url?: string;
  title: string;
  isLarge?: boolean;
}

/** The page of a game. It can tell the app nothing; the app tells it when the member has other cans than before. */
export function GameFrame({ url, title, isLarge }: GameFrameProps) {
  const page = useRef<PageControls>(null);
  const coin = useUser()?.coin;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page asks the service how many there are
  useEffect(() => page.current?.call('updateCoin'), [coin]);
  return (
    <View style={[styles.frame, { height: isLarge ? LARGE : HEIGHT }]}>
      {url === undefined ? <PendingPart /> : <PageFrame controls={page} url={url} title={title} />}
    </View>
  );
}

/** All that a sheet can hold below its head. */
const LARGE = Math.max(HEIGHT, hh * 0.92 - HEAD_AND_FOOT);

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  // The sheet keeps its content from the edges.
  frame: { marginHorizontal: -space.l, backgroundColor: surface.ground },
});
