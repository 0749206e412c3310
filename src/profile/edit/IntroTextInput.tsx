/*
 * Edits an intro that the parent holds. Typed text passes through withoutEmptyLines before it is
 * reported, so the value that comes back may differ from what was typed. The counter turns red at
 * the full length.
 */
import { StyleSheet, Text, type TextInputProps, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { LONGEST_INTRO } from '@/models/lengths';
import { TextField } from '@/ui/TextField';
import { withoutEmptyLines } from './state/introText';

/**
 * Other props may replace the label, placeholder and maximum length, but not the value or the
 * change handler, which are set after them. The counter uses LONGEST_INTRO regardless.
 */
interface IntroTextInputProps extends TextInputProps {
  label?: string;
  /**
   * Its length is counted in UTF-16 units, so many emoji take two.
   */
  intro: string;
  onIntroChange: (intro: string) => void;
}

/** The field for the member's intro, with the number of characters left. */
export const IntroTextInput = ({ intro, onIntroChange, style, ...props }: IntroTextInputProps) => (
  <View style={styles.intro}>
    <TextField
      label={Strings.uploadAvatarView_intro_title}
      labelHidden
      multiline
      placeholder={Strings.startEditView_introPlaceHolder}
      maxLength={LONGEST_INTRO}
      {...props}
      value={intro}
      onChangeText={(typed) => onIntroChange(withoutEmptyLines(typed))}
      style={[styles.field, style]}
    />
    <Text style={[styles.count, intro.length === LONGEST_INTRO && styles.full]}>
      {`${intro.length}/${LONGEST_INTRO}`}
    </Text>
  </View>
);

const { olRed, space, type } = getTheme();
const styles = StyleSheet.create({
  intro: { gap: space.s },
  field: { minHeight: 120 },
  count: { alignSelf: 'flex-end', fontSize: type.caption, color: 'white' },
  full: { color: olRed },
});
