/*
 * Builds the menu of a post from the role of the viewer and carries out the chosen entry. The role
 * picks a list of act names, and each name is looked up in one table of texts, button names and
 * actions. Changes to the post go through the discussion, so that the screens showing it follow.
 * Reporting instead announces the post as deleted, which takes it away from this member.
 */
import { ApiClient } from '@/api/ApiClient';
import { changeOnce } from '@/core/changeOnce';
import { EventBus } from '@/core/EventBus';
import { sendOnce } from '@/core/sendOnce';
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import { ForumDetailMoreBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { ReportService } from '@/ui/members/ReportService';
import { openComposer } from '../../openComposer';
import { isSensitive } from '../../state/isSensitive';
import { type Choice, offer } from '../../state/offer';
import { confirmDeletion, copyLink } from '../../state/openCardMenu';
import type { Discussion } from './createDiscussion';
import { reportContent } from './reportContent';

/**
 * The order here is the order in the menu. Administrators get no report entry, since they can
 * delete or mark the post themselves.
 */
const menus = {
  author: ['edit', 'copy', 'notify', 'delete'],
  reader: ['copy', 'notify', 'report', 'block'],
  admin: ['edit', 'copy', 'notify', 'delete', 'block', 'mark'],
} as const;

/**
 * The administrator test comes first, so an administrator has the admin menu on their own posts
 * too.
 */
const roleTowards = ({ user }: ArticleJson): keyof typeof menus => {
  if (session.user?.isAdmin) return 'admin';
  return equalMe(user) ? 'author' : 'reader';
};

interface PostMenu {
  post: ArticleJson;
  discussion: Discussion;
  navigator: Navigator;
}

const client = () => ApiClient.sharedInstance();

/**
 * Loading the comments again after publishing also renews the post, because fetching the first
 * page does both.
 */
const edit = ({ post, discussion, navigator }: PostMenu) =>
  openComposer(navigator, { post, onPublished: () => void discussion.comments.load() });

async function notify({ post, discussion }: PostMenu) {
  // A post without this field counts as not notifying, so the first choice switches it on.
  const enable = !post.enable_notif;
  try {
    await changeOnce(client().toggleNotification, [post.id, { enable }], {
      which: post.id,
      // Uses the value worked out before the request, not a second toggle, so running it late
      // still ends in the state that was asked for.
      show: () => discussion.change({ enable_notif: enable }),
    });
  } catch (error) {
    Alerts.failure(error);
  }
}

/**
 * Switches between the two categories, 1 for a marked post and 0 for a normal one. The direction
 * is fixed before the request is sent.
 */
async function mark({ post, discussion }: PostMenu) {
  const isMarked = isSensitive(post);
  try {
    await changeOnce(client().setToSensitiveArticle, [post.id, { sensitive: !isMarked }], {
      which: post.id,
      show: () => discussion.change({ category: isMarked ? 0 : 1 }),
    });
  } catch (error) {
    // Returning here keeps the success message below from following a failure.
    return Alerts.failure(error);
  }
  alert(Strings.promView_inputSuccessTitle);
}

/** The menu of a post, for its author, for administrators and for everybody else. */
export function openPostMenu(menu: PostMenu): void {
  const { post, navigator } = menu;
  const { enable_notif: isTold = false, user } = post;
  const role = roleTowards(post);
  const isAdmin = role === 'admin';
  const isMarked = isSensitive(post);

  // Nothing is deleted on the service. The event makes an open detail screen of this post close,
  // and it closes instead of showing the notice because the discussion's gone flag stays unset. It
  // is passed both for an arrival and for the closed confirmation, and a second event does no harm
  // to that screen.
  const hide = () => EventBus.emit('PostDeleted', post.id);
  const report = () =>
    reportContent(
      navigator,
      (reason) => sendOnce(client().reportArticle, [post.id, reason], { arrive: hide }),
      hide,
    );

  const { CopyLink, Delete, Edit, Report, Block } = ForumDetailMoreBtn;
  const { OpenNotify, CloseNotify, SetToSensitive, SetToNormal } = ForumDetailMoreBtn;
  // The key type is the union of the acts of all three roles, so an act added to any menu fails to
  // compile until it has an entry here.
  const choices: Record<(typeof menus)[typeof role][number], Choice> = {
    edit: {
      text: Strings.forumDetailView_edit,
      buttonName: Edit,
      act: () => void edit(menu),
    },
    copy: { text: Strings.copyLink, buttonName: CopyLink, act: () => void copyLink(post) },
    notify: {
      text: isTold ? Strings.forumDetailView_disableNotify : Strings.forumDetailView_enableNotify,
      buttonName: isTold ? CloseNotify : OpenNotify,
      act: () => void notify(menu),
    },
    delete: {
      text: Strings.forumDetailView_delete,
      buttonName: Delete,
      isGrave: !isAdmin,
      act: () => confirmDeletion(post),
    },
    report: {
      text: Strings.forumDetailView_report,
      buttonName: Report,
      isGrave: true,
      act: report,
    },
    block: {
      text: isAdmin ? Strings.reportReason4 : Strings.blockUser,
      buttonName: Block,
      isGrave: !isAdmin,
      act: () => new ReportService(user?.id ?? '', navigator).confirmBlock(),
    },
    mark: {
      text: isMarked ? Strings.forumDetailView_setToNormal : Strings.forumDetailView_setToSensitive,
      buttonName: isMarked ? SetToNormal : SetToSensitive,
      act: () => void mark(menu),
    },
  };
  // Offers only the acts of the role: a reader sees four entries, and the texts for edit, delete
  // and mark are built but not used.
  offer(
    menus[role].map((act) => choices[act]),
    navigator,
  );
}
