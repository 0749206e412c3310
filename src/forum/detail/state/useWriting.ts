import { useState } from 'react';
import type { CommentDraft } from '@/api/routes/forum';
import type { GiftRecord } from '@/core/config/gifts';
import type { Id } from '@/core/session/state';
import { useDraft } from '@/core/useDraft';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { tellUngiven } from '@/ui/dialogs/tellUngiven';
import { useUnsaved } from '@/ui/unsaved';
import { type CommentTerms, commentPlace } from '../../state/sendComment';
import type { Discussion } from './createDiscussion';

/** A comment of the member's that is being edited. */
export interface Edited {
  id: number;
  message: string;
  /** After a refusal only the member can end the editing. */
  isRefused?: boolean;
}

/**
 * The comment field of a post. It keeps the text until the service has accepted it; voices and presents are not kept.
 */
export function useWriting(discussion: Discussion, navigator: Navigator) {
  const [draft, setDraft] = useDraft(commentPlace(discussion));
  const [edited, setEdited] = useState<Edited>();
  const [newest, setNewest] = useState<number>();
  const { isBusy, once } = useOneAtATime();
  useUnsaved(() => edited !== undefined);

  /** Returns whether it succeeded; failures are shown. */
  const attempt = async (work: () => Promise<unknown>): Promise<boolean> => {
    const isDone = await once(() =>
      work().then(
        () => true,
        (error) => {
          void tellUngiven(error, navigator);
          return false;
        },
      ),
    );
    return isDone ?? false;
  };
  const create = (comment: CommentDraft, terms?: CommentTerms) =>
    attempt(async () => setNewest((await discussion.create(comment, terms)).id));

  return {
    isBusy,
    text: edited?.message ?? draft,
    write: (text: string) => (edited ? setEdited({ ...edited, message: text }) : setDraft(text)),
    isEditing: edited !== undefined,
    edit: setEdited,
    cancelEditing: () => setEdited(undefined),
    /** Call it when the keyboard closes. */
    leave: () => setEdited((now) => (now?.isRefused ? now : undefined)),
    /** The last comment that has been sent from here. */
    newest,

    async sendText(): Promise<boolean> {
      const message = (edited?.message ?? draft).trim();
      if (!message) return false;
      if (!edited) {
        const isSent = await create({ message });
        if (isSent) setDraft('');
        return isSent;
      }
      const { id } = edited;
      // The member may have gone on writing.
      const end = () =>
        setEdited((now) => (now?.id === id && now.message.trim() === message ? undefined : now));
      const isSaved = await attempt(() => discussion.edit(id, message, end));
      if (!isSaved) setEdited({ ...edited, isRefused: true });
      return isSaved;
    },

    /** `arrive` runs when it was sent after all, though that had looked impossible. */
    sendVoice: (voice_id: Id, arrive: () => void) => create({ voice_id }, { arrive }),

    async sendPresent(
      { name, gift_name = '', coin = 0, is_free }: GiftRecord,
      arrive: () => void,
    ): Promise<boolean> {
      const message = Strings.formatString(Strings.forumDetailView_sendPresent, gift_name);
      return create({ message, present_name: name }, { cans: is_free ? 0 : coin, arrive });
    },

    remove: (comment: number) => void attempt(() => discussion.remove(comment)),
  };
}

export type Writing = ReturnType<typeof useWriting>;
