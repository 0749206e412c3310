/*
 * Builds the coloured bar of buttons at the bottom of a game. `Foot` paints the bar and keeps it
 * clear of the screen's lower inset, and the `Way` buttons inside share its width; both need the
 * same `Look` for their colours to match.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/**
 * Without the inset: with one of 34, the whole bar is 94 high.
 */
export const FOOT_HEIGHT = 60;

/** The colour of a game's buttons, and of the words on them. */
export interface Look {
  accent: string;
  ink: string;
}

/** The ways on at a game's lower edge, equally wide. */
export function Foot({ look, children }: { look: Look; children: ReactNode }) {
  // Added as padding, so the bar's colour reaches the edge while the buttons stay above it.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.foot, { paddingBottom: bottom, backgroundColor: look.accent }]}>
      {children}
    </View>
  );
}

interface WayProps {
  look: Look;
  text: string;
  /**
   * Beside an icon the text is set smaller, to leave room for both.
   */
  icon?: GlyphName;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * The label carries the whole text, even where the single visible line is cut short.
 */
export const Way = ({ look, text, icon, disabled, onPress }: WayProps) => (
  <Tappable aria-label={text} disabled={disabled} onPress={onPress} style={styles.way}>
    {icon && <Icon name={icon} size={22} color={look.ink} />}
    <Text
      numberOfLines={1}
      style={[textStyles.strong, icon && styles.beside, styles.text, { color: look.ink }]}
    >
      {text}
    </Text>
  </Tappable>
);

const { space, type } = getTheme();
const styles = StyleSheet.create({
  foot: { flexDirection: 'row' },
  way: {
    flex: 1,
    height: FOOT_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: space.xs,
  },
  text: { flexShrink: 1, fontWeight: '700' },
  beside: { fontSize: type.small },
});
