/*
 * Shows the current choice of gender and opens the dialog to change it, where enabledFilterLimit
 * is set.
 */
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Pill } from '../components/Pill';
import { chooseGender } from './choosePartner';
import { GENDER_OPTIONS } from './state/genderOptions';

/** The preferred gender, where the choice costs cans. */
export function GenderPill({ navigator }: { navigator: Navigator }) {
  const { enabledFilterLimit, orientation } = useUser() ?? {};
  if (!enabledFilterLimit) return null;
  // An orientation that is not among the options leaves the part after the colon empty.
  const gender = GENDER_OPTIONS.find(({ value }) => value === orientation)?.text ?? '';
  return <Pill text={`${Strings.gender}: ${gender}`} onPress={() => chooseGender(navigator)} />;
}
