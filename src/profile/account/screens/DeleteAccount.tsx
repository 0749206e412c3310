/*
 * Offers fixed reasons as check rows, and two further rows that push a page with more detail. The
 * chosen code lives in this screen's state and becomes the reason for Farewell, whose button is
 * disabled until then. The pushed pages receive the same deleteAccount function, so the deletion
 * can be finished there.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { textStyles } from '@/ui/textStyles';
import { Farewell } from '../components/Farewell';
import { LeadingRow } from '../components/LeadingRow';
import { Reasons } from '../components/Reasons';

/**
 * The code is what goes out as reason_code; the title is only shown. The const assertion keeps the
 * pairs as tuples, which Reasons requires.
 */
const reasons = [
  [Strings.deleteAccountReason1, 'do_not_want_to_play_Orlem_for_the_time_being'],
  [Strings.deleteAccountReason2, 'want_to_re-register_member'],
  [Strings.deleteAccountReason3, 'have_stable_relationship'],
  [Strings.deleteAccountReason4, 'there_are_bugs_in_Orlem_App'],
] as const;

/**
 * Takes the place of Farewell's default warning on this page.
 */
const warning = {
  title: Strings.delete_deleteAccountDeleteCheckTitle,
  message: Strings.delete_deleteAccountDeleteCheckDesc,
};

/** Asks for the reason of leaving; two answers open further pages. */
export default function DeleteAccount(props: ScreenProps<'views.DeleteAccount'>) {
  useScreenTracking('DeleteAccountView');
  const { navigator, deleteAccount } = props;
  // Holds a code. Another row replaces it, and pressing the same row again leaves it chosen.
  const [chosen, setChosen] = useState<string>();
  // The title of the pressed row becomes the title of the opened page.
  const leadTo = (
    screen: 'views.DeleteAccountDontLikeOL' | 'views.DeleteAccountOther',
    title: string,
  ) => navigator.push({ screen, title, passProps: { deleteAccount } });
  return (
    <Farewell
      {...props}
      warning={warning}
      reason={chosen ? { reason_code: chosen, reason: '' } : undefined}
    >
      <Text style={[textStyles.small, styles.question]}>{Strings.deleteAccountDesc}</Text>
      <Reasons reasons={reasons} chosen={chosen} choose={setChosen} />
      <LeadingRow
        title={Strings.deleteAccountReason5}
        onPress={() => leadTo('views.DeleteAccountDontLikeOL', Strings.deleteAccountReason5)}
      />
      <LeadingRow
        title={Strings.other}
        onPress={() => leadTo('views.DeleteAccountOther', Strings.other)}
      />
    </Farewell>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({ question: { padding: space.l, textAlign: 'center' } });
