/*
 * Decides what a member may do with a comment and shows those acts as a menu. The decision is
 * separate from the menu, so that a caller can leave out the menu when nothing is allowed. Editing
 * and removing are handed in by the caller, while copying, reporting and blocking are done from
 * here.
 */
import { ApiClient } from '@/api/ApiClient';
import type { CommentJson } from '@/api/routes/forum';
import { copyText } from '@/core/copyText';
import { sameId } from '@/core/sameId';
import { sendOnce } from '@/core/sendOnce';
import { equalMe } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { toast } from '@/platform/toast';
import { ReportService } from '@/ui/members/ReportService';
import { type Choice, offer } from '../../state/offer';
import { reportContent } from './reportContent';
import type { Edited } from './useWriting';

type Act = 'edit' | 'copy' | 'delete' | 'report' | 'block';

/** The menu entries for a comment. Presents can't be edited or deleted. */
export function actsOn({ user, voice, present }: CommentJson, postAuthor?: Id): readonly Act[] {
  // This comes before the test for the own comment, so a present stays without a menu for its
  // sender as well.
  if (present) return [];
  // A voice has no words to edit. Own comments offer neither report nor block.
  if (equalMe(user)) return voice ? ['copy', 'delete'] : ['edit', 'copy', 'delete'];
  // For member 7 under their own post, a comment by member 8 gives copy, delete, report and block;
  // under a post of member 9, delete is missing unless member 7 is an administrator.
  const mayDelete = session.user?.isAdmin || sameId(postAuthor, session.user?.id);
  return mayDelete ? ['copy', 'delete', 'report', 'block'] : ['copy', 'report', 'block'];
}

async function copy({ message }: CommentJson) {
  // The toast waits for the copy to succeed, and a comment without words does nothing.
  if (message && (await copyText(message))) toast(Strings.forumDetailView_copyTextDone);
}

export function openCommentMenu(
  comment: CommentJson,
  acts: readonly Act[],
  { edit, remove }: { edit: (comment: Edited) => void; remove: (comment: number) => void },
  navigator: Navigator,
): void {
  const { id, message = '', user } = comment;
  // The comment is removed only from the destructive button, so cancelling leaves it untouched.
  const confirmDeletion = () =>
    alert(Strings.deleteCommentHint, undefined, [
      { text: Strings.cancel, style: 'cancel' },
      { text: Strings.confirm, style: 'destructive', onPress: () => remove(id) },
    ]);
  // The record type makes the compiler demand an entry here for each new act. All entries are
  // built, but only those named in acts are offered, in that order.
  const choices: Record<Act, Choice> = {
    edit: { text: Strings.forumDetailView_editComment, act: () => edit({ id, message }) },
    copy: { text: Strings.forumDetailView_copyText, act: () => void copy(comment) },
    delete: { text: Strings.forumDetailView_deleteCell, act: confirmDeletion },
    report: {
      text: Strings.forumDetailView_reportComment,
      isGrave: true,
      // The value called reason is the whole report body, such as an object with the reason spam,
      // and goes to the service as it is.
      act: () =>
        reportContent(navigator, (reason) =>
          sendOnce(ApiClient.sharedInstance().reportComment, [id, reason]),
        ),
    },
    block: {
      text: Strings.reportReason4,
      isGrave: true,
      act: () => new ReportService(user?.id ?? '', navigator).confirmBlock(),
    },
  };
  offer(
    acts.map((act) => choices[act]),
    navigator,
  );
}
