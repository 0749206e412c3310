import { ApiClient } from '@/api/ApiClient';
import { draftFor, keepDraft } from '@/core/drafts';
import { EventBus } from '@/core/EventBus';
import { setAsyncStorageItem } from '@/core/keep';
import { quietly } from '@/core/quietly';
import { EarlierDone, sendOnce } from '@/core/sendOnce';
import { type Id, session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { PurchaseController } from '@/purchase/PurchaseController';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { openForms } from '@/ui/dialogs/openForms';
import { showNotice } from '@/ui/dialogs/showNotice';
import { TextDialogBuilder } from '@/ui/dialogs/TextDialogBuilder';
import { maskOf } from './masks';
import { offerHellos, offerUnmasking } from './paywalls';
import { changeMember } from './starLists';

export interface Hello {
  navigator: Navigator;
  member: User;
  /** The list from which the member was chosen. */
  contentType?: string;
  /** Whether the button is in the list itself, not on a profile opened from it. */
  isInList?: boolean;
  /** One of the day's picks can be greeted for free. */
  isDailyPick?: boolean;
  /** Reports the start and the end of sending, whatever the result. */
  onSending?: (isSending: boolean) => void;
  onSent: () => void;
}

const client = () => ApiClient.sharedInstance();
const INTRODUCED = 'firstTimeClickLike';
const ERROR_SECONDS = 10;
/** The place of the form, and of an unsent text. */
const place = ({ id }: User) => `hello ${id}`;

/** Whether no member on this device has seen the explanation of hellos. */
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

/** Whether the member has hellos left today. */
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

/** Adds the hello to an open chat at once. */
const tellChat = (text: string, likedId?: Id, id?: Id) =>
  EventBus.emit('likeUser', {
    id,
    kind: 'like',
    text,
    createdAt: new Date(serviceNow()),
    user: { _id: session.user?.id, name: session.user?.name },
    likedId,
  });

const tellFailure = ({ navigator }: Hello, error?: unknown) =>
  showNotice(
    navigator,
    'dangerous',
    error instanceof EarlierDone ? error.message : Strings.likeTabs_error,
    ERROR_SECONDS,
  );

async function send(hello: Hello, text: string) {
  const { member, isDailyPick, onSending, onSent } = hello;
  const { sendLike } = client();
  const sent = { id: member.id ?? '', message: text || null, daily_pick: isDailyPick };
  type Answer = Awaited<ReturnType<typeof sendLike>>;
  function show({ likes_count, history }: Answer) {
    keepDraft(place(member), '');
    session.user?.updateLikesCount(likes_count);
    changeMember(member.id, { liked: true });
    onSent();
    tellChat(text, member.id, history?.id);
  }
  function arrive(answer: Answer) {
    openForms.close(place(member));
    show(answer);
  }
  onSending?.(true);
  try {
    show(await sendOnce(sendLike, [sent], { which: member.id, arrive }));
  } catch (error) {
    keepDraft(place(member), text);
    tellFailure(hello, error);
    // They may have been used on another phone.
    if (session.user?.likesCount) quietly(countHellos);
  } finally {
    onSending?.(false);
  }
}

function compose(hello: Hello) {
  const { navigator } = hello;
  if (session.user?.needVerified('C'))
    return navigator.push({ screen: 'views.AuthenticationView' });
  const form = new TextDialogBuilder(navigator)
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
  openForms.keep(place(hello.member), form);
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

/** Sends a hello, with an optional text. The first one is preceded by an explanation. */
export async function sayHello(hello: Hello): Promise<void> {
  const { contentType, isInList, navigator } = hello;
  if (isInList && maskOf(contentType) === 'rows')
    return offerUnmasking('hello', contentType, navigator);
  if (!(await isFirstTime())) return decide(hello);
  const { likeTabs_close, likeTabs_like } = Strings;
  // Stored only with the answer: a second press before the dialog opens must not skip the explanation.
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
