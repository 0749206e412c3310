import { useEffect, useEffectEvent, useRef } from 'react';
import { ServerError } from '@/api/ServerError';
import { reasonOf } from '@/core/reasonOf';
import { session } from '@/core/session/state';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import { Unreached } from '@/platform/SpokenError';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { showNotice } from '@/ui/dialogs/showNotice';
import type { Publisher } from './createPublisher';
import type { Stage } from './uploadFiles';

const NOTICE_SECONDS = 4;

interface PublishingOptions {
  publisher: Publisher;
  success: (post: ArticleJson) => void;
  navigator: Navigator;
}

/** Sends the post, once, and tells at which step it failed. */
export function usePublishing({ publisher, success, navigator }: PublishingOptions) {
  const { post, draft, stage, publish, discard } = publisher;
  const saved = publisher.arrived.use();
  /** A link that was opened meanwhile. */
  const next = useRef<() => void>(undefined);

  const isInView = useRef(true);
  const whenInView = useRef<() => void>(undefined);
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'willDisappear') isInView.current = false;
    if (type !== 'didAppear') return;
    isInView.current = true;
    whenInView.current?.();
    whenInView.current = undefined;
  });

  async function explain(step: Stage['step'] | undefined, error: unknown) {
    const reason = reasonOf(error);
    if (step === 'clip') Alerts.alert(Strings.clipNotSent, reason, Strings.ok);
    else if (step === 'picture')
      Alerts.alert(Strings.forumCreate_failedToUploadPicture, reason, Strings.ok);
    else if (error instanceof Unreached) Alerts.alert(reason, Strings.postIsKept, Strings.ok);
    else if (post || !(error instanceof ServerError)) Alerts.alert(reason);
    else (await catalog()).forumCreateBlockHint(navigator, reason);
  }

  const leave = useEffectEvent((saved: ArticleJson) => {
    const close = () => {
      success(saved);
      next.current?.();
    };
    // With a call above the composer, closing now would close the call.
    if (isInView.current) close();
    else whenInView.current = close;
  });
  useEffect(() => {
    if (saved) leave(saved);
  }, [saved]);

  async function send(isPublic: boolean) {
    // A second press, or one in a composer that was opened again meanwhile.
    if (stage.get()) return;
    try {
      await publish(isPublic);
    } catch (error) {
      void explain(stage.get()?.step, error);
      stage.set(undefined);
    }
  }

  return {
    /** The progress of the sending. It stays after success, until the screen closes. */
    stage: stage.use(),
    discard,
    /** Goes on as soon as the post is published. */
    goAfterwards(go: () => void): void {
      next.current = go;
      showNotice(navigator, 'success', Strings.opensAfterPost, NOTICE_SECONDS);
    },
    /** Hosts choose first whether their picture costs something. */
    send(): void {
      if (post || !draft.get().picture || !session.user?.isAngel) return void send(true);
      const items = [Strings.forumCreate_public, Strings.forumCreate_private];
      ActionSheet.show(
        { title: Strings.forumCreate_selectPostType, items },
        (choice) => choice < items.length && void send(choice === 0),
        navigator,
      );
    },
  };
}
