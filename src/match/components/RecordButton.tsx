import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { IconButton } from '@/ui/IconButton';

/** The partners of earlier matches, on whom the member can still decide. */
export function RecordButton({ navigator }: { navigator: Navigator }) {
  const title = Strings.matchHistoryView_title;
  const open = () => navigator.push({ screen: 'views.MatchHistoryView', title });
  return <IconButton icon="icon_record" label={title} onPress={open} />;
}
