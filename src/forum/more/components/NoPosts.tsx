import { Strings } from '@/i18n/Strings';
import { EmptyState } from '@/ui/EmptyState';

/** `write` lets the member write the first post under a tag. */
export const NoPosts = ({ write }: { write?: () => void }) => (
  <EmptyState
    picture="img_match_cat"
    title={Strings.hashtagListEmptyTitle}
    text={write ? Strings.hashtagListEmptyDesc : undefined}
    action={write && { text: Strings.createNewVoicePost, onPress: write }}
  />
);
