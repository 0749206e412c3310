import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList, withChanges } from '@/core/createPagedList';
import { quietly } from '@/core/quietly';
import { ForumDetailMoreBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Notification } from '@/models/Notification';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheetBuilder } from '@/ui/dialogs/ActionSheetBuilder';
import { Alerts } from '@/ui/dialogs/Alerts';

const client = () => ApiClient.sharedInstance();

/** What happened around the member's posts. */
export function useNotifications(navigator: Navigator) {
  const [list] = useState(() =>
    createPagedList<Notification>({
      fetch: ({ limit, offset }) => client().fetchNotificationsV2({ limit, offset }),
      keyOf: ({ id }) => id,
      shows: ({ event, enable }) => Boolean(event) && enable != null,
    }),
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
      navigator.push({
        screen: 'views.ForumDetailView',
        title: Strings.forumDetailView_feed,
        passProps: { id: articleId },
      });
    },

    /** Lets the member hear no more of the post, or again. */
    offerSilence(notification: Notification): void {
      const { forumDetailView_disableNotify, forumDetailView_enableNotify } = Strings;
      const { CloseNotify, OpenNotify } = ForumDetailMoreBtn;
      const isHeard = Boolean(notification.enable);
      new ActionSheetBuilder(navigator)
        .setCancelable(true)
        .setHeaderVisable(false)
        .addOptions([
          isHeard
            ? { text: forumDetailView_disableNotify, buttonName: CloseNotify }
            : { text: forumDetailView_enableNotify, buttonName: OpenNotify },
        ])
        .setSelectCallback(() => void hearOf(notification, !isHeard))
        .show();
    },
  };
}
