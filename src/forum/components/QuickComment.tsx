import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface QuickCommentProps {
  /** The comment that the member has just written here. */
  sent?: string;
  onPress: () => void;
}

/** Lets the member comment on a post without opening it, and shows the comment then. */
export function QuickComment({ sent, onPress }: QuickCommentProps) {
  const user = useUser();
  return (
    <Tappable disabled={Boolean(sent)} onPress={onPress} style={styles.row}>
      <Avatar source={faceOf(user)} size={24} />
      <Text numberOfLines={sent ? undefined : 1} style={[textStyles.small, sent && styles.sent]}>
        {sent ?? Strings.commentPlaceHolder}
      </Text>
    </Tappable>
  );
}

const { space, touch, text } = getTheme();
const styles = StyleSheet.create({
  row: { minHeight: touch, flexDirection: 'row', alignItems: 'center', gap: space.s },
  sent: { flexShrink: 1, color: text.normal },
});
