import { StyleSheet, Text, TextInput, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { LONGEST_POST } from '@/models/lengths';
import { textStyles } from '@/ui/textStyles';

interface TextAreaProps {
  text: string;
  write: (text: string) => void;
  setTyping: (isTyping: boolean) => void;
}

/** From here on the number of characters is shown. */
const NEARLY_FULL = LONGEST_POST - 100;

/** The text of the post, in the size in which it will be read. */
export const TextArea = ({ text, write, setTyping }: TextAreaProps) => (
  <View style={styles.area}>
    <TextInput
      multiline
      aria-label={Strings.starFieldTitlePlaceholder}
      placeholder={Strings.starFieldTitlePlaceholder}
      placeholderTextColor={quiet}
      selectionColor={olBlue}
      keyboardAppearance="dark"
      value={text}
      onChangeText={write}
      onFocus={() => setTyping(true)}
      onBlur={() => setTyping(false)}
      style={[textStyles.body, styles.field]}
    />
    {text.length > NEARLY_FULL && (
      <Text style={[textStyles.caption, styles.room, text.length > LONGEST_POST && styles.over]}>
        {`${text.length} / ${LONGEST_POST}`}
      </Text>
    )}
  </View>
);

const {
  olBlue,
  text: { danger, quiet, strong },
} = getTheme();
const styles = StyleSheet.create({
  area: { minHeight: 72 },
  field: {
    flexGrow: 1,
    color: strong,
    textAlignVertical: 'top',
    outlineWidth: 0,
    outlineStyle: 'solid',
    // For browsers, whose fields don't grow by themselves.
    ...({ fieldSizing: 'content' } as object),
  },
  room: { alignSelf: 'flex-end' },
  over: { color: danger },
});
