/*
 * Offers the detailed reasons behind one answer of DeleteAccount, in the same way: the chosen code
 * is kept in state and enables Farewell's button. It passes no warning, so the final question is
 * Farewell's default.
 */
import { useState } from 'react';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Farewell } from '../components/Farewell';
import { Reasons } from '../components/Reasons';

/**
 * Pairs of a shown title and the code that is sent; the codes stay the same in each language.
 */
const reasons = [
  [Strings.olDontlike1, "Can't_find_the_person_I_want_to_chat_with"],
  [Strings.olDontlike2, 'I_prefer_other_dating_App'],
  [Strings.olDontlike3, 'Have_bad_experience_in_Orlem_App'],
  [Strings.olDontlike4, 'Orlem_App_often_crash'],
  [Strings.olDontlike5, "Can't_pair_other_person"],
] as const;

export default function DeleteAccountDontLikeOL(
  props: ScreenProps<'views.DeleteAccountDontLikeOL'>,
) {
  useScreenTracking('DeleteAccountDontLikeDetailView');
  const [chosen, setChosen] = useState<string>();
  return (
    <Farewell {...props} reason={chosen ? { reason_code: chosen, reason: '' } : undefined}>
      <Reasons reasons={reasons} chosen={chosen} choose={setChosen} />
    </Farewell>
  );
}
