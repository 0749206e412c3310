/*
 * Stacks a game's layers: the ground first, then a bar with the way out and the title, the game
 * itself, and a passing note over it all. It keeps no state; the caller decides what is shown and
 * what leaving does.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Drawing } from '@/platform/drawing';
import type { Vector } from '@/platform/drawing/types';
import { IconButton } from '@/ui/IconButton';
import { textStyles } from '@/ui/textStyles';
import { FOOT_HEIGHT } from './Foot';
import { Note } from './Note';

interface StageProps {
  ground: Vector;
  title?: string;
  /** There is a result, which the way out closes. */
  isOver: boolean;
  /** Without it only the phone's own way back leads out. */
  leave?: () => void;
  /**
   * Placed above the bottom inset and the foot, so that it doesn't cover the buttons there. It
   * comes after the children and therefore lies on top of them.
   */
  note?: string;
  children: ReactNode;
}

/** A game fills the screen: its ground, the way out, and what it says in passing. */
export function Stage({ ground, title, isOver, leave, note, children }: StageProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={styles.stage}>
      <Drawing of={ground} fills style={StyleSheet.absoluteFill} />
      <View style={[styles.bar, { marginTop: top }]}>
        {leave && (
          <IconButton
            icon={isOver ? 'icon_close' : 'icon_back'}
            label={isOver ? Strings.likeTabs_close : Strings.back}
            onPress={leave}
          />
        )}
        {title && (
          <Text role="heading" numberOfLines={1} style={[textStyles.title, styles.title]}>
            {title}
          </Text>
        )}
        <View style={styles.end} />
      </View>
      {children}
      {note && (
        <Note text={note} style={[styles.note, { bottom: bottom + FOOT_HEIGHT + space.m }]} />
      )}
    </View>
  );
}

/**
 * The bar keeps its height of 56 without a title or a button, so the game below doesn't jump when
 * the title appears. The empty end balances the button on the left, which keeps the title near the
 * middle. The entries of scene are spread last and win over those before them.
 */
const { scene, space, touch } = getTheme();
const styles = StyleSheet.create({
  stage: { flex: 1, alignSelf: 'stretch', overflow: 'hidden', ...scene },
  bar: { height: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.xs },
  title: { flex: 1, textAlign: 'center' },
  note: { position: 'absolute' },
  end: { width: touch },
});
