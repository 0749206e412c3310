/*
 * Shows the birthday as a large date that can be pressed; picking the date is left to whoever
 * handles `onPress`.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { onlyDateFormat } from '@/core/time/dates';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';

interface BirthdayFieldProps {
  birthday?: Date;
  onPress: () => void;
}

/**
 * Without a birthday the spoken label becomes the hint and the text turns quiet, but
 * `onlyDateFormat` is still called, so it has to accept undefined.
 */
export const BirthdayField = ({ birthday, onPress }: BirthdayFieldProps) => (
  <Tappable
    aria-label={birthday ? onlyDateFormat(birthday) : Strings.birthday_hint}
    onPress={onPress}
    style={styles.field}
  >
    <Text style={[styles.date, !birthday && styles.empty]}>{onlyDateFormat(birthday)}</Text>
  </Tappable>
);

const { surface, radius, text, type } = getTheme();
const styles = StyleSheet.create({
  field: {
    minHeight: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.l,
    backgroundColor: surface.fill,
  },
  date: { fontSize: type.large, fontWeight: '600', color: text.strong },
  empty: { color: text.quiet },
});
