/*
 * Draws the hello as a tappable icon in one of three forms and leaves the sending to `useHello`.
 * Props that the button doesn't need itself, `onSent` among them, pass straight through to that
 * hook. What comes back is `isSent`, which changes the label and fades the icon, and `press`,
 * which runs after the press was reported.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { toWhom } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useHello } from './state/useHello';

interface HelloButtonProps {
  member: User;
  navigator: Navigator;
  /** `Circle` is for pictures, `StarList` for the end of a row, `ForumCard` for posts. */
  form: 'Circle' | 'StarList' | 'ForumCard';
  contentType?: string;
  isDailyPick?: boolean;
  /** The member is anonymous. */
  isMasked?: boolean;
  buttonClickEvent?: (button: string) => void;
  /** The hello was sent: a parent with enough room can show `HelloSent`. */
  onSent?: () => void;
}

/** Says hello to a member. */
export function HelloButton({ form, isMasked, buttonClickEvent, ...hello }: HelloButtonProps) {
  // Only the form of a row counts as being in a list, so callers don't pass `isInList` themselves.
  const { isSent, press } = useHello({ ...hello, isInList: form === 'StarList' });
  const isWritten = form === 'ForumCard';
  // The label is read aloud by screen readers, so a masked member's name has to be left out of it.
  const name = isMasked ? undefined : hello.member.name;
  return (
    <Tappable
      aria-label={toWhom(isSent ? Strings.likeTabs_send : Strings.likeTabs_like, name)}
      onPress={() => {
        // A sent hello doesn't turn the button off, so later presses are reported and passed on
        // too.
        buttonClickEvent?.('Hello');
        press();
      }}
      style={[styles.button, styles[form]]}
    >
      <Icon
        name="icon_hello"
        size={sizes[form]}
        color={form === 'Circle' ? 'white' : VIOLET}
        style={isSent && !isWritten && styles.sent}
      />
      {isWritten && <Text style={[textStyles.small, styles.text]}>{Strings.likeTabs_like}</Text>}
    </Tappable>
  );
}

const VIOLET = 'rgb(166,102,235)';
/**
 * Indexed by `form`, as are the styles, so a new form needs an entry in both, even an empty style.
 */
const sizes = { Circle: 24, StarList: 30, ForumCard: 22 };
const { touch, space, radius } = getTheme();
const styles = StyleSheet.create({
  button: {
    minWidth: touch,
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  Circle: { width: 48, height: 48, borderRadius: radius.round, backgroundColor: VIOLET },
  StarList: {},
  ForumCard: {},
  sent: { opacity: 0.2 },
  text: { color: VIOLET },
});
