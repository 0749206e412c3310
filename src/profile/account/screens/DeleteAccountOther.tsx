/*
 * Lets the member write the reason in their own words and gives it to Farewell, which asks the
 * final question and deletes.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { TextField } from '@/ui/TextField';
import { useUnsaved } from '@/ui/unsaved';
import { Farewell } from '../components/Farewell';

/** Asks for the reason of leaving as a text. */
export default function DeleteAccountOther(props: ScreenProps<'views.DeleteAccountOther'>) {
  useScreenTracking('DeleteAccountOtherReasonView');
  const [reason, setReason] = useState('');
  // Text in the field counts as unsaved from its first character until it is emptied again.
  useUnsaved(() => reason !== '');
  // The text carries the reason and the code stays empty, the reverse of the pages with fixed
  // answers. An empty field gives no reason at all, which disables the button.
  return (
    <Farewell {...props} reason={reason ? { reason_code: '', reason } : undefined}>
      <TextField
        multiline
        labelHidden
        label={Strings.inputReason}
        placeholder={Strings.inputReason}
        value={reason}
        onChangeText={setReason}
        style={styles.field}
      />
    </Farewell>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  field: { minHeight: 160, marginHorizontal: space.l, marginVertical: space.l },
});
