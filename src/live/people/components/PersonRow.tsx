/*
 * Draws a person's row with a shortened name, the room's badges and, beside it, an optional
 * action. Props it doesn't use itself, such as the face or the press handler, go on to NamedRow.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { shortName } from '@/core/wording';
import { NamedRow, type NamedRowProps } from '@/ui/NamedRow';
import { type InRoom, LiveUserBadges } from './LiveUserBadges';

/**
 * The three omitted props are set by the row itself, after the spread, so callers can't pass them.
 */
interface PersonRowProps extends Omit<NamedRowProps, 'name' | 'badges' | 'style'> {
  person: InRoom & { name?: string };
  /** A button beside the row, which itself opens the profile. */
  action?: ReactNode;
  hidesCampaign?: boolean;
  /**
   * Gives the whole row, action included, a background of its own.
   */
  isFeatured?: boolean;
}

/** One person in a list of the room. */
export const PersonRow = ({
  person,
  action,
  hidesCampaign,
  isFeatured,
  ...row
}: PersonRowProps) => (
  <View style={[styles.row, isFeatured && styles.featured]}>
    <NamedRow
      {...row}
      name={shortName(person.name)}
      badges={<LiveUserBadges user={person} hidesCampaign={hidesCampaign} />}
      style={styles.person}
    />
    {action}
  </View>
);

const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderRadius: radius.m },
  featured: { backgroundColor: surface.line },
  person: { flex: 1, paddingHorizontal: space.s },
});
