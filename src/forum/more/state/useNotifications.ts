import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList, withChanges } from '@/core/createPagedList';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { ForumDetailMoreBtn } from '@/core/tracking/ButtonNames';
import { useEvent } from '@/core/useEvent';
import { Strings } from '@/i18n/Strings';
import type { Notification } from '@/models/Notification';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { offer } from '../../state/offer';

const client = () => ApiClient.sharedInstance();

/** The events around the member's posts. */
export function useNotifications(navigator: Navigator) {
  const [list] = useState(() =>
    createPagedList<Notification>({
      fetch: ({ limit, offset }) => client().fetchNotificationsV2({ limit, offset }),
      keyOf: ({ id }) => id,
      shows: ({ event, enable }) => Boolean(event) && enable != null,
    }),
  );

  useEvent('PostDeleted', (id) =>
    list.change((rows) => rows.filter(({ articleId }) => !sameId(articleId, id))),
  );

  async function read({ id }: Notification) {
    await client().readNotificationsAllV2();
    await client().notificationMarkAsRead(id ?? '');
    list.update(id, { read: true });
  }

  async function hearOf({ articleId }: Notification, enable: boolean) {
    try {
      await client().toggleNotification(articleId ?? '', { enable });
      list.change((rows) =>
        rows.map((row) => (row.articleId === articleId ? withChanges(row, { enable }) : row)),
      );
    } catch (error) {
      Alerts.failure(error);
    }
  }

  return {
    list,

    open(notification: Notification): void {
      const { articleId, read: isRead } = notification;
      if (!articleId) return;
      if (!isRead) quietly(() => read(notification));
      navigator.push({ screen: 'views.ForumDetailView', passProps: { id: articleId } });
    },

    /** Turns notifications about the post off, or on again. */
    offerSilence(notification: Notification): void {
      const isHeard = Boolean(notification.enable);
      const { forumDetailView_disableNotify, forumDetailView_enableNotify } = Strings;
      offer(
        [
          {
            text: isHeard ? forumDetailView_disableNotify : forumDetailView_enableNotify,
            buttonName: ForumDetailMoreBtn[isHeard ? 'CloseNotify' : 'OpenNotify'],
            act: () => void hearOf(notification, !isHeard),
          },
        ],
        navigator,
      );
    },
  };
}
