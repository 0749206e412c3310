/*
 * Shows two small counts in a row, each an icon with its number and a spoken name. The values are
 * drawn as they are given, so a caller who wants a shortened number passes a string.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Spoken } from '@/ui/Spoken';

interface LikeCommentCounterProps {
  like: number | string;
  comment: number | string;
  style?: StyleProp<ViewStyle>;
}

/** The numbers of likes and comments. */
export const LikeCommentCounter = ({ like, comment, style }: LikeCommentCounterProps) => (
  <View style={[styles.line, style]}>
    <Count icon="icon_heart" name={Strings.like} count={like} />
    <Count icon="icon_comment" name={Strings.comment} count={comment} />
  </View>
);

interface CountProps {
  icon: GlyphName;
  name: string;
  count: number | string;
}

/**
 * Returns a fragment, so its parts are direct children of the row and the row's `gap` of 5
 * separates them too.
 */
const Count = ({ icon, name, count }: CountProps) => (
  <>
    <Icon name={icon} size={12} color={QUIET} />
    <Spoken>{name}</Spoken>
    <Text style={styles.count}>{count}</Text>
  </>
);

/**
 * Translucent white, which needs a dark backdrop to be legible.
 */
const QUIET = 'rgba(255,255,255,0.7)';
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  count: { fontSize: 10, color: QUIET },
});
