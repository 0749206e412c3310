import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { EmptyState } from '@/ui/EmptyState';
import { type ContentType, kindOf } from '../state/contentTypes';
import { changeWishes, useWishes } from '../state/wishes';

function words(contentType: ContentType, hasGoal: boolean): string {
  const kind = kindOf(contentType);
  if (kind === 'rooms') return Strings.starListView_radioPlaceHolder;
  if (kind === 'hosts') return Strings.angelDefaultText;
  if (contentType === 'lead') return '線上用戶已被掃購一空，請持續下拉更新 ❤️';
  if (contentType === 'recommend') return Strings.starlistView_recommentIsEmpty;
  if (contentType === 'whoViewsU') return Strings.starlistView_whoViewsUIsEmpty;
  if (hasGoal) return Strings.wantTargetEmpty;
  return session.user?.isAngel && contentType === 'starAll'
    ? Strings.starlistView_leadIsEmpty
    : Strings.starListView_empty;
}

/** Stands in an empty list. Whoever looks for somebody special can look for anybody instead. */
export function Nobody({ contentType }: { contentType: ContentType }) {
  const { wantTarget, voiceTypes } = useWishes();
  const hasGoal = wantTarget !== 'all';
  const isChoosy = hasGoal || voiceTypes.length > 0;
  return (
    <EmptyState
      picture="img_match_cat"
      title={words(contentType, hasGoal)}
      action={
        isChoosy && (contentType === 'starAll' || contentType === 'starNearby')
          ? {
              text: Strings.wantTargetAll,
              onPress: () => changeWishes({ wantTarget: 'all', voiceTypes: [] }),
            }
          : undefined
      }
    />
  );
}
