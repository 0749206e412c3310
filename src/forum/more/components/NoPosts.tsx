import { Strings } from '@/i18n/Strings';
import { EmptyState } from '@/ui/EmptyState';

export const NoPosts = () => (
  <EmptyState
    picture="img_match_cat"
    title={Strings.hashtagListEmptyTitle}
    text={Strings.hashtagListEmptyDesc}
  />
);
