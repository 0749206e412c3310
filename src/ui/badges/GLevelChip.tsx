/*
 * Shows a G-level as a number on a gradient, inside a `BadgeButton` that opens the level page if
 * there is a navigator. Height and text size come from the caller, while the colours come from
 * `getGLevelStyle`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { BadgeButton } from './BadgeButton';
import { badgeText } from './badgeSizes';
import { getGLevelStyle } from './gLevels';

export interface GLevelProps {
  gLevel?: number;
  style?: StyleProp<ViewStyle>;
  navigator?: Navigator;
}

interface GLevelChipProps extends GLevelProps {
  /**
   * Without it the chip is as high as its text.
   */
  height?: number;
  textStyle?: TextStyle;
}

/** A G-level on the colours of its range. The range does not change while it is shown. */
export function GLevelChip({ gLevel = 0, style, navigator, height, textStyle }: GLevelChipProps) {
  // The initialiser runs once per mount. A chip mounted at 19 keeps the colours of 10 to 19 when
  // the level becomes 20, though its number changes.
  const [band] = useState(() => (gLevel > 0 ? getGLevelStyle(gLevel) : undefined));
  if (!band) return null;
  return (
    <BadgeButton
      label={`${Strings.starPersonalView_myLevel} ${gLevel}`}
      opens="views.GLevelView"
      title={Strings.starPersonalView_myLevel}
      navigator={navigator}
      style={style}
    >
      <LinearGradient
        colors={band.ground}
        start={{ x: 1, y: 0.5 }}
        end={{ x: 0, y: 0.5 }}
        style={[styles.chip, { height }]}
      >
        <Text style={[styles.number, textStyle]}>{gLevel}</Text>
      </LinearGradient>
    </BadgeButton>
  );
}

/**
 * Tabular digits are equally wide, so the chip keeps its width when 18 becomes 19.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 4,
  },
  number: { ...badgeText, fontVariant: ['tabular-nums'] },
});
