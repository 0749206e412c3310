import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { createStore } from '@/core/createStore';
import { hasCans } from '@/core/hasCans';
import { setAsyncStorageItem } from '@/core/keep';
import { selectedTab } from '@/core/mainScreen/mainTabs';
import { payOnce, TooFewCans } from '@/core/payOnce';
import { isUnanswered } from '@/core/sendOnce';
import { updateUserCoin } from '@/core/session/member';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Alerts } from '@/ui/dialogs/Alerts';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { ImageAssets } from '@/ui/images';
import { ForumUpdateStore } from './state/ForumUpdateStore';

interface Origin {
  /** `profile`: the posts stand on their author's profile, which offers calls itself. */
  viewArticleFrom?: 'profile';
}

const purchase = () => ApiClient.sharedInstance().purchaseArticle;

type Show = (post: ArticleJson) => void;
type Purchase = Awaited<ReturnType<ReturnType<typeof purchase>>>;

/** Shows a post as bought, wherever it stands. */
function unlock(post: ArticleJson, { picture, coin }: Purchase): ArticleJson {
  const now = ForumUpdateStore.newest(post);
  // It may have been loaded since it was bought.
  const purchases_count = (now.purchases_count ?? 0) + (now.locked ? 1 : 0);
  const unlocked = { ...now, picture: picture ?? now.picture, locked: false, purchases_count };
  ForumUpdateStore.addUpdateForum(unlocked);
  if (coin !== undefined) updateUserCoin(coin);
  return unlocked;
}

/** The post, if another phone of the member has bought it. Asked before they are offered cans. */
async function findBought({ id }: ArticleJson): Promise<ArticleJson | undefined> {
  const now = await ForumUpdateStore.renew(id).catch(() => undefined);
  return now?.locked ? undefined : now;
}

/** The post that is being bought: one at a time in the whole app. */
const bought = createStore<number | undefined>(undefined);

/** Whether the member pays without being asked. The default is to ask. */
const paysByItself = () =>
  storage.get(Constants.FORUM_AUTOMATIC_PAYMENT).then(
    (stored) => stored === JSON.stringify({ auto: true }),
    () => false,
  );

/** Whether the screen has stayed in view since this call, on the same tab. */
function watchScreen(navigator: Navigator) {
  const tab = selectedTab();
  let isInView = true;
  const { remove } = navigator.listen(({ type }) => {
    if (type === 'willDisappear') isInView = false;
  });
  return { isInView: () => isInView && selectedTab() === tab, remove };
}

/**
 * Opens posts for one screen, and sells those that cost something. Each screen that lists posts makes its own, and gives
 * it to the cards: `pressRow={helper.purchaseForum}`.
 */
export class ForumPurchaseHelper {
  private question?: DialogBuilder;

  constructor(
    private readonly navigator: Navigator,
    private readonly origin: Origin = {},
  ) {}

  static useIsBuying = ({ id }: ArticleJson): boolean => bought.use() === id;

  purchaseForum = (post: ArticleJson): Promise<void> => this.open(post);
  /** The same, ready to write a comment. */
  purchaseForumToComment = (post: ArticleJson): Promise<void> => this.open(post, true);

  private open = (post: ArticleJson, autoFocus?: boolean) =>
    this.purchaseForumWithoutPush(post, (seen) =>
      this.navigator.push({
        screen: 'views.ForumDetailView',
        navigatorStyle: { navBarNoBorder: true },
        passProps: { post: seen, autoFocus, ...this.origin },
      }),
    );

  /** Buys the post first if it is locked, then calls `show`. */
  purchaseForumWithoutPush = async (post: ArticleJson, show: Show = () => {}): Promise<void> => {
    const now = ForumUpdateStore.newest(post);
    if (!now.locked) show(now);
    else if (await paysByItself()) await this.buy(now, show);
    else await this.ask(now, show);
  };

  /** Whether a press buys at once: the member allows it, and has the cans. */
  paysAtOnce = async (post: ArticleJson): Promise<boolean> => {
    const now = ForumUpdateStore.newest(post);
    return Boolean(now.locked) && canPay(now) && (await paysByItself());
  };

  private async ask(post: ArticleJson, show: Show) {
    const { id, price = 0 } = post;
    const hasEnough = isUnanswered(purchase(), [id]) || (await hasCans(price));
    const ours = hasEnough ? undefined : await findBought(post);
    if (ours) return show(ours);
    // A second press may come before the first question has opened.
    this.question?.dismiss(false);
    this.question = new DialogBuilder(this.navigator, {
      headerIcon: ImageAssets.img_dialog_needcans,
      title: Strings.forumlistView_buyTitle,
      message: Strings.formatString(Strings.forumlistView_buyHint, price),
      checkbox: hasEnough && Strings.forumlistView_autoPurchase,
      cancelable: true,
      actions: [
        { text: Strings.forumlistView_cancel },
        {
          text: hasEnough ? Strings.forumlistView_buy : Strings.buyCans,
          onPress: ({ checked: auto } = { checked: false, seletedIndex: 0 }) => {
            void setAsyncStorageItem(Constants.FORUM_AUTOMATIC_PAYMENT, { auto });
            if (hasEnough) void this.buy(post, show);
            else this.openStore();
          },
        },
      ],
    }).show();
  }

  private openStore = () => void new PurchaseController(this.navigator).showCoin('unlock_forum');

  private async buy(post: ArticleJson, show: Show) {
    if (bought.get() !== undefined) return;
    bought.set(post.id);
    const screen = watchScreen(this.navigator);
    try {
      const arrive = (late: Purchase) => void unlock(post, late);
      const unlocked = unlock(
        post,
        await payOnce(purchase(), [post.id], { cans: post.price, arrive }),
      );
      if (screen.isInView()) show(unlocked);
    } catch (error) {
      if (error instanceof TooFewCans) {
        const ours = await findBought(post);
        if (!ours) this.openStore();
        else if (screen.isInView()) show(ours);
        return;
      }
      const message = error instanceof Error ? error.message : String(error);
      Alerts.failure(error);
      EventTracker.trackEvent('forum_purchase_error', { error: message });
    } finally {
      screen.remove();
      bought.set(undefined);
    }
  }
}

const canPay = ({ price = 0 }: ArticleJson) => (session.user?.coin ?? 0) >= price;
