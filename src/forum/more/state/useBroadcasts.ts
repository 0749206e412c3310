import { ApiClient } from '@/api/ApiClient';
import { draftFor, keepDraft } from '@/core/drafts';
import { hasCans } from '@/core/hasCans';
import { payOnce } from '@/core/payOnce';
import { isUnanswered } from '@/core/sendOnce';
import { session } from '@/core/session/state';
import { ForumBroadcastBtn } from '@/core/tracking/ButtonNames';
import { useOneAtATime } from '@/core/useOneAtATime';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { openForms } from '@/ui/dialogs/openForms';
import { forumLanguage } from '../../state/forumLanguage';
import { usePostList } from '../../usePostList';

interface BroadcastOptions {
  navigator: Navigator;
  track: (name: string) => void;
  /** Updates other views. */
  onSent?: () => void;
}

const client = () => ApiClient.sharedInstance();

/** The place of the form and its draft, which is kept also while the member buys cans. */
const PLACE = 'broadcast';
const write = (text: string) => keepDraft(PLACE, text);

const priceOfBroadcast = () => session.user?.megaphoneConfig?.price ?? 0;

async function deliver(title: string, arrive: () => void): Promise<void> {
  const favor_language = await forumLanguage();
  await payOnce(client().sendForumBroadcast, [{ title, favor_language }], {
    cans: priceOfBroadcast(),
    // Other words correct those that were told as failed, and are not paid beside them.
    which: 'broadcast',
    async amend(earlier) {
      await client().editArticle(earlier.id, { title });
      return earlier;
    },
    arrive,
  });
}

/** The broadcasts of all members, and the way to send one. */
export function useBroadcasts({ navigator, track, onSent }: BroadcastOptions) {
  const list = usePostList(async (page) =>
    client().fetchForumBroadcastList({ ...page, favor_language: await forumLanguage() }),
  );
  const { isBusy, once } = useOneAtATime();

  async function send(title: string) {
    track(ForumBroadcastBtn.ClickForumBroadcastSendPost);
    write(title);
    function show() {
      if (draftFor(PLACE) === title) write('');
      void list.load();
      onSent?.();
    }
    /** Other words in the form are kept for its next opening. */
    function arrive() {
      openForms.close(PLACE);
      show();
    }
    try {
      await deliver(title, arrive);
      show();
    } catch (error) {
      Alerts.failure(error, () => void (draftFor(PLACE) && openForm()));
    }
  }

  async function openForm() {
    const { broadcastDialog } = await catalog();
    const press = (title: string) => void once(() => send(title));
    openForms.keep(PLACE, broadcastDialog(navigator, press, draftFor(PLACE), write));
  }

  return {
    list,
    isSending: isBusy,
    async open(): Promise<void> {
      track(ForumBroadcastBtn.ClickForumBroadcastPostButton);
      const mayWrite = async () =>
        isUnanswered(client().sendForumBroadcast) || hasCans(priceOfBroadcast());
      if (!session.user?.forumPhoneVerified)
        void (await catalog()).forumFacebookVerified(navigator);
      else if (await mayWrite()) await openForm();
      else void new PurchaseController(navigator).showCoin();
    },
  };
}
