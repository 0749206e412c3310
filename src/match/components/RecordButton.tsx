import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { IconButton } from '@/ui/IconButton';

/** Opens the earlier matches that the member can still answer. */
export function RecordButton({ navigator }: { navigator: Navigator }) {
  const title = Strings.matchHistoryView_title;
  const open = () => navigator.push({ screen: 'views.MatchHistoryView', title });
  return <IconButton icon="icon_record" label={title} onPress={open} />;
}
