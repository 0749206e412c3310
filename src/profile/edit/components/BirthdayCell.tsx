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
  /** Asks for the whole date. */
  ask: () => void;
}

/** Where birthdays are celebrated with badges, only the year can be corrected. */
const hasFixedDay = () =>
  Boolean(session.config?.streamer_birthday_badge) && !session.user?.isAmateurUser;

export function BirthdayCell({ birthday, onChange, ask }: BirthdayCellProps) {
  const date = dateOf(birthday);
  if (birthday && date && hasFixedDay())
    return <YearField birthday={birthday} day={yearlessText(date)} onChange={onChange} />;
  return <ListRow title={Strings.birthday} value={date && birthdayText(date)} onPress={ask} />;
}

interface YearFieldProps {
  birthday: string;
  /** That of every year. */
  day: string;
  onChange: (birthday: string) => void;
}

function YearField({ birthday, day, onChange }: YearFieldProps) {
  const [year = ''] = birthday.split('-');
  const [typed, setTyped] = useState<string>();

  function type(text: string) {
    setTyped(text);
    // The keyboard may stay open until the profile is saved.
    const next = inYear(birthday, text);
    if (next) onChange(next);
  }
  function end() {
    if (typed && !inYear(birthday, typed))
      Alerts.alert(
        Strings.starEditView_datePickerFailTitle,
        Strings.starEditView_datePickerFailDesc,
      );
    setTyped(undefined);
  }
  return (
    <Row>
      <Text style={[textStyles.strong, styles.title]}>{Strings.birthday}</Text>
      {/* Dates are read from the year on, in every language. */}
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
