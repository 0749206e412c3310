/*
 * Draws short white labels on a coloured pill, and a ready-made one with a member's gender and
 * age. Each background goes through `underWhite` first, because the text colour is fixed.
 */
import { StyleSheet, Text } from 'react-native';
import { underWhite } from '@/core/contrast';
import { getTheme } from '@/core/Theme';
import type { User } from '@/models/User';
import { textStyles } from './textStyles';

/**
 * An unknown gender (`undefined`) gets the same colour as false.
 */
export const genderColour = (isMan?: boolean) => (isMan ? 'rgb(17,89,168)' : 'rgb(196,44,110)');

/** A short label for a member. */
export const Chip = ({ text, colour = surface.fill }: { text: string; colour?: string }) => (
  <Text style={[textStyles.caption, styles.chip, { backgroundColor: underWhite(colour) }]}>
    {text}
  </Text>
);

/**
 * A missing age leaves a space at the end of the text, which `trim` removes.
 */
export const AgeChip = ({ user }: { user: User }) => (
  <Chip
    text={`${user.genderDisplay2()} ${user.age ?? ''}`.trim()}
    colour={genderColour(user.gender)}
  />
);

const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  chip: {
    overflow: 'hidden',
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.round,
    fontWeight: '600',
    color: 'white',
  },
});
