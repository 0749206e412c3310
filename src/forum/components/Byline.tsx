/*
 * Puts the author's face, name and level badge into one tappable row, with the caller's `children`
 * on a second line under the name. Presses go to `onPress`; the row itself does not know where
 * they lead.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { User } from '@/models/User';
import { VipLevelBadge } from '@/ui/badges/VipLevelBadge';
import { ViewFrom } from '@/ui/badges/vipBadge';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { AuthorFace } from './AuthorFace';

interface BylineProps {
  author: User;
  /** Shows only the name. */
  isFaceless?: boolean;
  /**
   * On by default, but `author.hideBadge` wins over it.
   */
  hasBadge?: boolean;
  onPress: () => void;
  /** Stands below the name. */
  children: ReactNode;
}

/** The author's name, which leads to them. */
export const Byline = ({
  author,
  isFaceless = false,
  hasBadge = true,
  onPress,
  children,
}: BylineProps) => (
  <Tappable onPress={onPress} style={styles.author}>
    {!isFaceless && <AuthorFace author={author} />}
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
          {author.name}
        </Text>
        {hasBadge && !author.hideBadge && (
          <VipLevelBadge vipBadgeLevel={author.vipBadgeLevel} viewFrom={ViewFrom.Forum} />
        )}
      </View>
      <View style={styles.line}>{children}</View>
    </View>
  </Tappable>
);

const { space } = getTheme();
/**
 * `marginEnd: 'auto'` takes up the free width, which pushes the row's later siblings to the far
 * end. The `flexShrink` on the row, the texts and the name works as a chain: without one of them a
 * long name would not be cut to its single line.
 */
const styles = StyleSheet.create({
  author: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    marginEnd: 'auto',
  },
  texts: { flexShrink: 1, alignItems: 'flex-start' },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs, maxWidth: '100%' },
  name: { flexShrink: 1 },
});
