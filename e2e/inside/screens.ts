/*
 * Opens any screen of the app by its name, with properties that let it show something. Most
 * records among them are fetched through the app's own client from the local service, so a member
 * must be signed in first. The first `open` gathers them all, founds a clan and loads the shop on
 * the way; later calls share that result. Each call then clears what lies over the main screen and
 * pushes the wanted one.
 */
import { ApiClient } from '@/api/ApiClient';
import { Once } from '@/api/route';
import { allScreens } from '@/app/screens';
import { getRadioCategory } from '@/core/config/categories';
import { session } from '@/core/session/state';
import { topNavigator } from '@/platform/navigator/navigator';
import type { Screens, ViewName } from '@/platform/navigator/types';
import { IAPManager } from '@/purchase/state/IAPManager';

type Name = keyof typeof allScreens;
/**
 * Keeps the names of screens with at least one required property. `object` fits a type whose
 * properties are all optional, so `{ id?: number }` gives `never` and drops out, while `{ id:
 * number }` keeps its name. A new screen with a required property therefore fails to compile until
 * it has an entry below.
 */
type Demanding = { [N in Name]: object extends Screens[N] ? never : N }[Name];
/** For each screen that asks its opener for something, and for those that show more with it. */
type Properties = Pick<Screens, Demanding> & Partial<Screens>;

/** For pages and pictures. */
const address = 'https://orlem.example/';
const nothing = () => {};
/**
 * For properties whose callers may wait for a promise.
 */
const done = async () => {};

function known<One>(one: One | null | undefined): One {
  // The loose comparison catches null and undefined alone: 0, false and an empty text pass.
  // Failing here names the cause early, before a screen breaks over a missing record.
  if (one == null) throw new Error('The local world lacks something that a screen shows');
  return one;
}

/** Records come from the service, as they do for the openers in the app. */
async function findProperties(): Promise<Properties> {
  const client = ApiClient.sharedInstance();
  // Read once, at the first `open`. Without a signed-in member the whole gathering fails.
  const me = known(session.user);
  // Only a president sees all of a clan.
  await client.createClanGroups({ name: 'Quiet Corner' }, new Once('clan'));
  const hosts = await client.fetchProfessionStreamers({});
  // Fails alike whether the service gives no list or an empty one.
  const host = known(hosts?.[0]);
  const room = known((await client.fetchRooms({}))[0]);
  const roomId = known(room.id);
  // The partner in the first room also serves as the user of the profile, block and match screens,
  // so these show one and the same person.
  const user = known(room.other);
  const userId = known(user.id);
  // The entry for `views.MatchView` later writes `user` into this very object, so the mate is
  // changed in place and not copied.
  const mate = known((await client.fetchAllMates({}))[0]);
  const mateId = known(mate.id);
  const clanId = known((await client.fetchClanGroups({}))[0]?.id);
  const members = await client.fetchClanMembers({ group_id: clanId });
  const challenge = known(await client.fetchChallenge(mateId));
  const page = await client.fetchArticles({}, true);
  // The articles come either as a plain list or as a page with the list in `data`; the first post
  // is taken from whichever it is.
  const post = known((Array.isArray(page) ? page : page.data)?.[0]);
  // The default stands in only for a missing list. An empty one is passed on as it is, and the
  // screen then has no picks.
  const { users: picks = [] } = await client.dailyPick();
  const [pharmacy] = await client.fetchUserMasks({ lat: 25, lon: 121 });
  // The products come with the code of the shop.
  await allScreens['views.StoreView']();
  // Must be finished before the two lists below are read, since those calls do not wait for
  // anything.
  await IAPManager.loadProducts();
  const cans = IAPManager.coinItems();
  const plans = IAPManager.starPremiumItems();
  const plan = known(plans[0]);

  // These three objects are shared by several screens, so a screen that changed one would change
  // it for the others.
  const leaving = { deleteAccount: done };
  const notice = { dismiss: nothing, payload: { message: 'Hello' } };
  // The minute counts from the gathering, not from the moment a screen opens.
  const stranger = { roomId: 1, endTime: Date.now() + 60_000, matchedUserId: 1, matchedUser: {} };
  // Screens that can do without properties may be left out; `open` then passes undefined. The type
  // checks each entry against its screen.
  return {
    'button.GeneralButton': { buttonText: 'Next' },
    'button.MessengerHeaderButton': { user },
    'create.ForumlistCreate': { success: nothing },
    'views.AboutPartner': { text: 'About' },
    'views.AngelRadioView': { user: host },
    'views.AngelReportsDetailView': { month: '2026/01', pageIndex: 0 },
    'views.AnswerView': { mode: 'NotRealtime', challenge },
    'views.AvatarSettingView': { sendPost: done, setProfilePicture: nothing },
    'views.BlockProfile': { item: user, viewFrom: 'block' },
    'views.BrowserView': { url: address },
    'views.CallingNotification': notice,
    'views.CallingRateFeedback': { close: nothing, dismiss: nothing },
    'views.CallingView': { type: 'callOut', room, isVideoCall: false },
    'views.CampaignPromotionView': {
      picture: address,
      open: nothing,
      close: nothing,
    },
    'views.ChatroomViewV2': { roomId, roomCall: room },
    'views.ClanDetailView': { clanId },
    'views.ClanManageEditIntro': { updateClanDesc: nothing },
    'views.ClanMembersListView': { members },
    'views.DailyLike': { list: picks, unmount: nothing },
    'views.DeleteAccount': leaving,
    'views.DeleteAccountDontLikeOL': leaving,
    'views.DeleteAccountOther': leaving,
    'views.FakeMatchView': { mate: { name: 'Mia' } },
    'views.ForumDetailView': { post },
    'views.GalleryBrowserView': { url: address, title: 'Gallery' },
    'views.GenderAgeFilterDialog': { tickets: 1 },
    'views.GenderView': {
      options: [{ title: 'All', value: 0 }],
      selectedIndex: 0,
      update: nothing,
    },
    'views.GuardianKnightUserListView': { user: host },
    'views.HangoutFeedback': { mate: { id: mateId }, select: nothing },
    'views.ImageViewer': { previewImageUrl: address },
    'views.InAppNotification': notice,
    'views.IntroductoryView': { item: plan, purchase: done, dismiss: nothing },
    'views.KnightRankListView': { user: host, updateKnightRankList: nothing },
    'views.KoreaPhoneHintView': { login: nothing },
    'views.LanguageView': { update: nothing },
    'views.LikesListView': { item: post },
    'views.LinkPreviewSettingView': {
      dismiss: nothing,
      handleInsertLink: nothing,
      handleDeleteLink: nothing,
    },
    'views.ListView': { type: 'MostPopular' },
    'views.LiveCampaignSettingView': {
      items: [{ category: 'stars', event: { name_id: 'stars' } }],
      setRadioCampaign: nothing,
    },
    'views.LiveCategorySettingView': { items: getRadioCategory(), setSelectedCatgory: nothing },
    'views.LiveStreamFontSizeView': {
      items: [{ value: 'S', label: 'Small', showText: 'Small' }],
      selected: 'S',
      onValueChange: nothing,
    },
    'views.MatchView': { mate: Object.assign(mate, { user }) },
    'views.NearbyMaskProfileView': { item: known(pharmacy) },
    'views.NotificationPanel': notice,
    'views.OLActionSheet': { dismiss: nothing, options: [{ text: 'Choose' }] },
    'views.OLDialog': { dismiss: nothing, settings: { title: 'Title' } },
    'views.OLImageViewer': { dismiss: nothing, pictures: [{ source: { uri: address } }] },
    'views.OLNotification': { type: 2, user, press: nothing },
    'views.OLSheetDialog': { dismiss: nothing, items: ['Choose'] },
    'views.OLSnackBar': { dismiss: nothing, button: { text: 'Undo' } },
    'views.OLStartAngelDialog': { setAngel: nothing, dismiss: nothing },
    'views.OLTextDialog': { dismiss: nothing, header: 'Title' },
    'views.OLWithdrawDialog': { dismiss: nothing, withdrawCans: nothing },
    'views.PhoneLoginResetPassword': { user: me },
    'views.PictureView': { setPicture: nothing },
    'views.PolicyView': { setShowPolicyView: nothing },
    'views.PrivateAndSafe': {
      setSafeMode: done,
      logout: nothing,
      deleteAccount: nothing,
    },
    'views.ProfilePreview': { userId, mateId },
    'views.ProfileView': { userId },
    'views.PurchaseDetailView': {
      type: 'star_premium',
      items: plans,
      purchase: done,
    },
    'views.PurchaseIntroView': { item: plan, purchase: done },
    'views.PurchaseIntroViewV2': { type: 'cans', items: cans, purchase: done },
    'views.QuestionView': { mode: 'NotRealtime', challenge_id: mateId },
    'views.RandomTextChatTimesUpView': stranger,
    'views.RandomTextChatroomView': { matchedData: stranger },
    'views.RatingView': { scene: 'StarCall', closeModal: nothing },
    'views.RealPersonVerificationCameraView': {
      exampleImage: { uri: address },
      handleCameraViewDismissed: nothing,
    },
    'views.SchoolListView': { setSchool: nothing },
    'views.ShareStoryView': { done: nothing },
    'views.SignInAllFunctionsView': { signInButtonPressed: nothing },
    'views.SpotlightTopSnackBar': notice,
    'views.StarEditIntro': { intro: 'Hello', onIntroChange: nothing, onRecordFinished: nothing },
    'views.StarEditView': { user: me, type: 'edit' },
    'views.TalkTopics': { buttonClickEvent: nothing },
    'views.UserDecorateSetting': { type: 'user_badge' },
    'views.VideoPreviewView': { createStreaming: done },
    'views.WinkAnswerDialog': { name: 'Mia' },
    'views.WinkHelloRecommandListView': {
      selectIndex: 0,
      selectItems: [{ id: 1, title: 'Music' }],
      setSelectIndex: nothing,
    },
    'views.WithdrawRegulationView': { type: 'cans', exchange_threshold: '1,000' },
  };
}

/**
 * Holds the promise and not its result, so that calls made before it settles share one gathering
 * and no second clan is founded. A failure is kept as well: each later `open` rejects with the
 * same error.
 */
let found: Promise<Properties> | undefined;

/** All but the two that lie below the others. */
export const names = () => Object.keys(allScreens).filter((name) => !/Main(View)?$/.test(name));

/** Opens it over the main screen, in place of what lies there. */
export async function open(screen: ViewName) {
  found ??= findProperties();
  // Waits before anything is closed, so a failed gathering leaves the present screen as it was.
  const passProps = (await found)[screen];
  const navigator = topNavigator();
  // Light box and modals lie over the stack, so they go first; then the stack itself goes back to
  // the main screen.
  navigator.dismissLightBox();
  navigator.dismissAllModals();
  navigator.popToRoot();
  // Asked for again, because the navigator that was on top before may have belonged to a modal
  // that is now closed.
  topNavigator().push({ screen, passProps });
}
