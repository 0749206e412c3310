import { Strings } from '@/i18n/Strings';
import { EmptyState } from '@/ui/EmptyState';

interface NoPostsProps {
  /** The posts of a tag are missing. */
  isTag?: boolean;
  /** Lets the member write the first one. */
  write?: () => void;
}

export const NoPosts = ({ isTag, write }: NoPostsProps) => (
  <EmptyState
    picture="img_match_cat"
    title={Strings.hashtagListEmptyTitle}
    text={isTag ? Strings.hashtagListEmptyDesc : undefined}
    action={write && { text: Strings.createNewVoicePost, onPress: write }}
  />
);
