import { ApiClient } from '@/api/ApiClient';
import { draftFor, keepDraft } from '@/core/drafts';
import { EventBus } from '@/core/EventBus';
import { setAsyncStorageItem } from '@/core/keep';
import { quietly } from '@/core/quietly';
import { type Id, session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { PurchaseController } from '@/purchase/PurchaseController';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { showNotice } from '@/ui/dialogs/showNotice';
import { TextDialogBuilder } from '@/ui/dialogs/TextDialogBuilder';
import { maskOf } from './masks';
import { offerHellos, offerUnmasking } from './paywalls';
import { changeMember } from './starLists';

export interface Hello {
  navigator: Navigator;
  /** Whom it is for. */
  member: User;
  /** The list from which the member was chosen. */
  contentType?: string;
  /** The button stands in that list, not on a profile that was opened from it. */
  isInList?: boolean;
  /** The member may greet one of the day's picks for nothing. */
  isDailyPick?: boolean;
  /** It has left, and nobody knows yet whether it gets through; then one does. */
  onSending?: (isSending: boolean) => void;
  onSent: () => void;
}

const client = () => ApiClient.sharedInstance();
const INTRODUCED = 'firstTimeClickLike';
const ERROR_SECONDS = 10;
/** Where the words that did not get through stand ready for the next attempt. */
const place = ({ id }: User) => `hello ${id}`;

/** Whether nobody on this device has been told yet what a hello is. */
async function isFirstTime(): Promise<boolean> {
  const { user } = session;
  if (!user) return false;
  user.firstTimeClickLike ??= (await storage.get(INTRODUCED).catch(() => null)) ?? false;
  return !user.firstTimeClickLike;
}
function noteIntroduced(): void {
  session.user?.updateFirstTimeClickLike('true');
  setAsyncStorageItem(INTRODUCED, 'true');
}

const countHellos = async () =>
  session.user?.updateLikesCount((await client().reloadLikesCount()).likes_count);

/** Whether there is a hello left today. */
const hasHellos = async (): Promise<boolean> =>
  Boolean(session.user?.likesCount || (await countHellos()));

async function tellNoneLeft({ navigator }: Hello) {
  const { helloIntroConfig, starLikeConfig } = session.user ?? {};
  if (helloIntroConfig?.enabled) {
    void new PurchaseController(navigator).showCoin('hello');
    return;
  }
  const { likeTabs_likeCountNotSufficient, likeTabs_noneLeft, confirm } = Strings;
  const quota = starLikeConfig?.daily_quota;
  const text = quota
    ? Strings.formatString(likeTabs_likeCountNotSufficient, quota)
    : likeTabs_noneLeft;
  (await catalog()).alert('', text, { text: confirm }, navigator);
}

/** A chat that is open shows the hello at once. */
const tellChat = (text: string, likedId?: Id) =>
  EventBus.emit('likeUser', {
    kind: 'like',
    text,
    createdAt: new Date(serviceNow()),
    user: { _id: session.user?.id, name: session.user?.name },
    likedId,
  });

const tellFailure = ({ navigator }: Hello) =>
  showNotice(navigator, 'dangerous', Strings.likeTabs_error, ERROR_SECONDS);

async function send(hello: Hello, text: string) {
  const { member, isDailyPick, onSending, onSent } = hello;
  const sent = { id: member.id ?? '', message: text || null, daily_pick: isDailyPick };
  onSending?.(true);
  try {
    const { likes_count } = await client().sendLike(sent);
    keepDraft(place(member), '');
    session.user?.updateLikesCount(likes_count);
    changeMember(member.id, { liked: true });
    onSent();
    tellChat(text, member.id);
  } catch {
    keepDraft(place(member), text);
    tellFailure(hello);
    // They may have been used up on another phone.
    if (session.user?.likesCount) quietly(countHellos);
  } finally {
    onSending?.(false);
  }
}

function compose(hello: Hello) {
  const { navigator } = hello;
  if (session.user?.needVerified('C'))
    return navigator.push({ screen: 'views.AuthenticationView' });
  new TextDialogBuilder(navigator)
    .setHeader(Strings.likeTabs_headerTitle)
    .setHeaderDesc(Strings.likeTabs_headerDesc)
    .setTextInputPlaceholder(Strings.likeTabs_headerPlaceholder)
    .setTextInputDefaultValue(draftFor(place(hello.member)))
    .setReturnKeyType('default')
    .setKeyboardFocus(true)
    .setCancelable(false)
    .addActions([
      { text: Strings.cancel },
      { text: Strings.likeTabs_submit, onPress: (text) => void send(hello, text.trim()) },
    ])
    .show();
}

async function decide(hello: Hello): Promise<void> {
  const { likedByOther, isStarLikeFree } = hello.member;
  if (likedByOther || isStarLikeFree || hello.isDailyPick) return compose(hello);
  if (!session.user?.membership?.is_star_premium) return offerHellos(hello);
  try {
    if (await hasHellos()) compose(hello);
    else await tellNoneLeft(hello);
  } catch {
    tellFailure(hello);
  }
}

/** Says hello to a member, with a few words if one likes. Whoever does so for the first time hears what it is. */
export async function sayHello(hello: Hello): Promise<void> {
  const { contentType, isInList, navigator } = hello;
  if (isInList && maskOf(contentType) === 'rows')
    return offerUnmasking('hello', contentType, navigator);
  if (!(await isFirstTime())) return decide(hello);
  const { likeTabs_close, likeTabs_like } = Strings;
  // Noted only with the answer: a second press, before the dialog is there, must not open the next step beside it.
  const answer = (next?: () => unknown) => () => {
    noteIntroduced();
    next?.();
  };
  (await catalog()).likeIntro(
    [
      { text: likeTabs_close, onPress: answer() },
      { text: likeTabs_like, onPress: answer(() => decide(hello)) },
    ],
    hello.navigator,
  );
}
