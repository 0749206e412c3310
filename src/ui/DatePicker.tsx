/*
 * Shows a sheet with a date wheel at the bottom of the screen, over a layer that closes it when
 * pressed. The date belongs to the caller, who gets each change through `onChange` while the sheet
 * is still open. The OK button, the area above and the back handler all just call `dismiss`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getLocale } from '@/core/session/languages';
import { getTheme } from '@/core/Theme';
import { useBackHandler } from '@/core/useBackHandler';
import { Strings } from '@/i18n/Strings';
import { DateWheel } from '@/platform/dateWheel';
import { ModalView } from '@/platform/focus';
import { Pressable } from '@/platform/pressable';
import { Button } from './Button';
import { birthdayBounds } from './birthdayBounds';
import { textStyles } from './textStyles';

interface DatePickerProps {
  show: boolean;
  /**
   * Must lead to `show` being false, as the sheet doesn't hide itself. Closing doesn't undo
   * changes that were already reported.
   */
  dismiss: () => void;
  value: Date;
  onChange: (date: Date) => void;
}

/** An iPhone's date picker; `useBirthday` also supports Android. */
export const DatePicker = ({ show, ...question }: DatePickerProps) =>
  show && <Layer {...question} />;

/**
 * A component of its own, so that the back handler is registered only while the picker is shown.
 */
function Layer({ dismiss, value, onChange }: Omit<DatePickerProps, 'show'>) {
  useBackHandler(() => {
    // As usual for back handlers in React Native, true means that the press is dealt with and goes
    // no further.
    dismiss();
    return true;
  });
  return (
    <ModalView aria-label={Strings.birthday_hint} style={styles.layer}>
      <Pressable
        role="button"
        aria-label={Strings.likeTabs_close}
        onPress={dismiss}
        style={styles.above}
      />
      <View style={styles.sheet}>
        <Text role="heading" style={[textStyles.title, styles.title]}>
          {Strings.birthday_hint}
        </Text>
        <DateWheel
          value={value}
          {...birthdayBounds()}
          locale={getLocale()}
          label={Strings.birthday_hint ?? ''}
          onChange={onChange}
        />
        <Button text={Strings.ok} onPress={dismiss} style={styles.done} />
      </View>
    </ModalView>
  );
}

const { surface, space, radius } = getTheme();
/**
 * The layer reaches this far below its parent, and the sheet adds the same amount to its bottom
 * padding. The background thus extends 30 further down while the button keeps its distance of
 * `space.l` from the parent's edge. Both uses must stay equal.
 */
const BELOW = 30;
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, bottom: -BELOW },
  above: { flex: 1 },
  sheet: {
    paddingTop: space.l,
    paddingBottom: BELOW + space.l,
    borderTopStartRadius: radius.xl,
    borderTopEndRadius: radius.xl,
    backgroundColor: surface.high,
  },
  title: { textAlign: 'center', paddingHorizontal: space.l },
  done: { marginHorizontal: space.l },
});
