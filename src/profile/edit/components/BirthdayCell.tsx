/*
 * Shows the birthday as a plain row that opens the date picker, or, where the day is fixed, as a
 * row in which only the year can be typed. Both ways report a full birthday string through the
 * caller, which owns the value. The year field holds only the text being typed and falls back to
 * the birthday when editing ends.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { birthdayText, yearlessText } from '@/core/time/dates';
import { Strings } from '@/i18n/Strings';
import { leftToRight } from '@/platform/direction';
import { Alerts } from '@/ui/dialogs/Alerts';
import { ListRow } from '@/ui/ListRow';
import { Row } from '@/ui/Row';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import { dateOf, inYear } from '../state/birthday';

interface BirthdayCellProps {
  birthday?: string;
  onChange: (birthday: string) => void;
  /** Opens the date picker. */
  ask: () => void;
}

/** Where birthdays bring badges, only the year can be changed. */
const hasFixedDay = () =>
  Boolean(session.config?.streamer_birthday_badge) && !session.user?.isAmateurUser;

/**
 * A missing birthday, or one that dateOf cannot read, gets the picker row even where the day is
 * fixed, because there is no day to keep yet.
 */
export function BirthdayCell({ birthday, onChange, ask }: BirthdayCellProps) {
  const date = dateOf(birthday);
  if (birthday && date && hasFixedDay())
    return <YearField birthday={birthday} day={yearlessText(date)} onChange={onChange} />;
  return <ListRow title={Strings.birthday} value={date && birthdayText(date)} onPress={ask} />;
}

interface YearFieldProps {
  birthday: string;
  /** The day and month. */
  day: string;
  onChange: (birthday: string) => void;
}

function YearField({ birthday, day, onChange }: YearFieldProps) {
  // The year is the part before the first dash: "1999-05-12" gives "1999".
  const [year = ''] = birthday.split('-');
  // Undefined means nobody is typing and the saved year shows. An empty string is different: focus
  // sets it to clear the field, and ?? keeps it instead of falling back to the year.
  const [typed, setTyped] = useState<string>();

  function type(text: string) {
    setTyped(text);
    // The profile may be saved while the keyboard is still open.
    const next = inYear(birthday, text);
    // Text that inYear refuses is not reported, so the last accepted birthday stays in the
    // caller's hands while the member is still typing.
    if (next) onChange(next);
  }
  function end() {
    // A field left empty counts as no change, so it closes without an alert.
    if (typed && !inYear(birthday, typed))
      Alerts.alert(
        Strings.starEditView_datePickerFailTitle,
        Strings.starEditView_datePickerFailDesc,
      );
    // Back to the birthday prop, which drops refused text and shows the last accepted year.
    setTyped(undefined);
  }
  return (
    <Row>
      <Text style={[textStyles.strong, styles.title]}>{Strings.birthday}</Text>
      {/* Dates have the year on the left in every language. */}
      <View style={[leftToRight, styles.date]}>
        <TextField
          label={Strings.birthday}
          labelHidden
          keyboardType="number-pad"
          maxLength={4}
          value={typed ?? year}
          onFocus={() => setTyped('')}
          onChangeText={type}
          onBlur={end}
          style={styles.year}
        />
        <Text style={textStyles.small}>{day}</Text>
      </View>
    </Row>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  title: { flex: 1 },
  date: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  year: { width: 72, paddingHorizontal: space.s, textAlign: 'center' },
});
