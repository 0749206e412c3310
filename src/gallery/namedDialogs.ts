/*
 * Prepares sample people, calls and texts, and ties each dialog of the catalog to a function that
 * opens it with them. A caller needs just a name and a navigator; the entry fills in whatever else
 * the opener takes. Where the navigator alone will do, the catalog's own function may stand as the
 * entry; elsewhere a small wrapper puts the arguments in the order that this opener wants. The
 * records are mapped once, when the module loads, and shared by the entries that use them. The
 * viewer is exported beside the table, and nothing here makes it the signed-in member.
 */
import { Mate } from '@/models/Mate';
import { ModelMapper } from '@/models/ModelMapper';
import { RoomCall } from '@/models/RoomCall';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { DialogCatalog as d } from '@/ui/dialogs/catalog/DialogCatalog';
import { ImageAssets } from '@/ui/images';

/**
 * A raw record with field names as the server writes them, not yet a model. It is mapped on its
 * own for the host and nested in the match and in both calls, so a change here shows in all four.
 */
const person = {
  id: 7,
  name: 'Mina',
  gender: false,
  age: 24,
  distance: 3.2,
  interests: [{ title: 'Night walks' }, { title: 'Old films' }, { title: 'Jazz' }],
  is_angel: true,
  vip_badge_level: 6,
  angel_price_per_min: 12,
  angel_video_price_per_min: 20,
  angel_peep_price_per_min: 3,
  tag_names: [{ tag: '深夜' }],
};
/**
 * The mapper gets the raw record and the class to build. The match carries the person under
 * "user", the calls carry the same person under "other", so the dialogs speak of one Mina
 * whichever model they take.
 */
const host = ModelMapper(person, User) as User;
const mate = ModelMapper({ id: 1, user: person }, Mate) as Mate;
const voiceCall = ModelMapper({ id: 1, other: person, mode: 'peep_free' }, RoomCall) as RoomCall;
const videoCall = ModelMapper(
  { id: 1, other: person, valid_call_coupon: true, call: { room_type: 'video_call' } },
  RoomCall,
) as RoomCall;

/** A member for whom everything is shown. */
export const viewer = ModelMapper(
  {
    id: 1,
    name: 'Kai',
    gender: true,
    email: 'kai@orlem.example',
    coin: 120,
    is_angel: true,
    enable_v_level: true,
    membership: { is_star_premium: true },
    iap_purchases: { fast_lineup: 15 },
    gender_filter_config: { cans_per_match: 5 },
    match_restriction_config: { invitation_price: 30 },
    background_waiting_config: { enabled: true, price: 40 },
    premium_chat_config: { enabled: true, list_tag: 'Premium', message_price: 2 },
    enable_forum_sms_verification: true,
    wink_female_config: {
      topic: {
        id: 1,
        title: 'What do you like to do on a free evening?',
        answer_type: 'option',
        options: ['Talk for hours', 'Watch films'],
      },
    },
    brivo_campaign_v2: {
      title: 'Summer nights',
      desc: 'Sing along, win a trip.',
      cta_text: 'Join in',
    },
  },
  User,
) as User;

/**
 * Fills the places where an opener wants a callback. Pressing a button then has no effect beyond
 * what the dialog itself does.
 */
const nothing = () => {};
/**
 * A pair of answers with texts and no handlers, shared by many entries. Some openers want a single
 * answer instead and get an object of the same form without the list.
 */
const two = [{ text: 'Skip' }, { text: 'Start Chat' }];
/**
 * The content sits one level down, under "value", and both radar dialogs receive this same object.
 * Differences between the two on screen therefore come from the dialogs and not from the sample.
 */
const radar = {
  value: {
    image: ImageAssets.img_dialog_yawn,
    title: 'A quiet evening',
    desc: 'Shall we look a little further away?',
    action: 'join',
    text: 'Look further',
  },
};
/**
 * Builds one side of the vote. Both sides get the same picture, so only the title tells them
 * apart.
 */
const side = (title: string) => ({ title, image_url: 'drawn/pic1@3x.png' });
/** Where the server's text leaves room for a value. */
const mark = (name: string) => `$\{${name}}`;
/**
 * The one address that all the share entries pass on.
 */
const link = 'https://orlem.example/l/8f3k';

/** Every named dialog with what its opener would pass. */
export const namedDialogs: {
  /**
   * The type walks over the keys of the catalog, so a dialog added there without an entry here
   * fails to compile, and so does an entry for a name that the catalog lacks. The result is
   * unknown because openers may return different things. An entry that is the bare catalog
   * function is read when this module loads and runs without the catalog as "this"; a wrapper
   * looks the function up at each call.
   */
  [Name in keyof typeof d]: (navigator: Navigator) => unknown;
} = {
  // Takes the list of two answers, while matchV2 below takes one answer as a plain object.
  match: (n) => d.match(mate, two, n),
  matchV2: (n) => d.matchV2(mate, { text: 'Start Chat' }, n),
  // The first argument is passed as null, so this shows the dialog without the value that would
  // stand there.
  groupMatch: (n) => d.groupMatch(null, { text: 'Enter' }, n),
  promMatch: (n) => d.promMatch(two, n),
  starMatch: (n) => d.starMatch({ text: 'Say hello' }, n),
  matchLeftDialog: (n) => d.matchLeftDialog(nothing, n),
  // Here the navigator comes first and the callback last, the reverse of matchLeftDialog above.
  // The order differs from opener to opener, so look at the signature before copying a
  // neighbouring entry.
  sendMatchFriendInvitation: (n) => d.sendMatchFriendInvitation(n, nothing),

  waitTooLong: (n) => d.waitTooLong(two, n),
  vozoDuriByCoin: (n) => d.vozoDuriByCoin(two, n),
  vozoDuri: (n) => d.vozoDuri(two, n),
  liveHint: d.liveHint,
  showMatchHint: d.showMatchHint,
  galleryNotice: d.galleryNotice,
  galleryLeaveHint: (n) => d.galleryLeaveHint(two, n),
  // Callback, content and navigator come in the same order for both radar dialogs, which makes
  // them easy to compare.
  radarDialog: (n) => d.radarDialog(nothing, radar, n),
  radarSadFaceDialog: (n) => d.radarSadFaceDialog(nothing, radar, n),

  activateBGWaitingDialog: (n) => d.activateBGWaitingDialog(n, nothing),
  bgWaitingIntroDialog: d.bgWaitingIntroDialog,
  bgWaitingNotAvailable: d.bgWaitingNotAvailable,
  bgWaitingNotificationDialog: d.bgWaitingNotificationDialog,

  leaveSeekingDialog: (n) => d.leaveSeekingDialog(nothing, n),
  leaveSeekingAndroid: (n) => d.leaveSeekingAndroid(nothing, n),
  leaveSeekingBackground: d.leaveSeekingBackground,
  leaveSeekingStreamVersionDialog: (n) => d.leaveSeekingStreamVersionDialog(nothing, n),
  leaveRandomTextWaitingRoomWarningDialog: d.leaveRandomTextWaitingRoomWarningDialog,

  hangupResponse: (n) => d.hangupResponse(two, n),
  hangupHint: (n) => d.hangupHint(two, n),
  hangupNotice: (n) => d.hangupNotice(two, n),
  // Each option has a text and a picture. The answer button is a separate object after the
  // options, and the navigator comes last.
  genderFilter: (n) =>
    d.genderFilter(
      [
        { text: 'Everybody', icon: ImageAssets.img_avatar_default },
        { text: 'Women', icon: ImageAssets.pic1 },
        { text: 'Men', icon: ImageAssets.pic2 },
      ],
      1,
      { text: 'Choose' },
      n,
    ),
  genderPurchase: d.genderPurchase,
  showAddGenderAgeTicketHint: (n) => d.showAddGenderAgeTicketHint(nothing, n),
  dailyLimitUpgrade: d.dailyLimitUpgrade,
  buyMatchTicketPremium: d.buyMatchTicketPremium,
  buyMatchTrialPremium: d.buyMatchTrialPremium,
  buyMatchTicket: d.buyMatchTicket,
  schoolMatchNotAvailable: d.schoolMatchNotAvailable,
  safeMode: (n) => d.safeMode(nothing, n),

  schoolEmailVerified: d.schoolEmailVerified,
  schoolEmailVerifing: (n) => d.schoolEmailVerifing('mina@university.example', n),
  verifySchoolMatchHint: (n) => d.verifySchoolMatchHint({ text: 'Verify' }, n),
  // The address is the one that the viewer's record holds, so the dialog agrees with the member it
  // is shown to. The two are separate literals and need to be changed together.
  emailVerify: (n) => d.emailVerify('kai@orlem.example', n),
  guestVerified: d.guestVerified,
  matchSMSVerificationDialog: (n) =>
    d.matchSMSVerificationDialog(n, 'Is it you?', 'A verified number keeps the talk real.'),
  forumFacebookVerified: (n) => d.forumFacebookVerified(n),
  forumVerified: d.forumVerified,
  followVerified: d.followVerified,
  cameraPermissionDialog: d.cameraPermissionDialog,
  requestNotificationHint: (n) => d.requestNotificationHint(n),
  guideToEnabledTrackingPermission: d.guideToEnabledTrackingPermission,
  requestTrackingPermissionDialog: (n) => d.requestTrackingPermissionDialog(nothing, n),

  incomingStarCall: (n) => d.incomingStarCall(videoCall, two, n),
  incomingStarVideoCall: (n) => d.incomingStarVideoCall(voiceCall, two, n),
  // The host is the mapped Mina, whose record holds 12 a minute for a call and 20 for a video
  // call. The price dialogs that take a host draw on this one model.
  callAngelPriceDialog: (n) => d.callAngelPriceDialog(host, nothing, n),
  callAngelPriceDialogWithoutCheckBox: (n) =>
    d.callAngelPriceDialogWithoutCheckBox(host, nothing, n),
  angelCallInDialog: (n) => d.angelCallInDialog(host, nothing, n),
  callAngelNoCansDialog: (n) => d.callAngelNoCansDialog(40, n),
  sendMessageAngelNoCansDialog: (n) => d.sendMessageAngelNoCansDialog(2, n),
  angelMessagePriceDialog: d.angelMessagePriceDialog,
  callAngelRunningOutOfCansDialog: (n) => d.callAngelRunningOutOfCansDialog(3, n),
  callAngelEndedDialog: d.callAngelEndedDialog,
  callAngelRedeemedDialog: d.callAngelRedeemedDialog,
  callAngelHappyEnding: d.callAngelHappyEnding,
  hintAngelDialog: (n) => d.hintAngelDialog(nothing, n),
  checkAngelMissedCallDialog: (n) => d.checkAngelMissedCallDialog(3, nothing, n),
  getAngelCoupon: (n) => d.getAngelCoupon(n),
  premiumChatIntroDialog: (n) => d.premiumChatIntroDialog(nothing, n),
  angelRadioFreeEndDialog: (n) => d.angelRadioFreeEndDialog(host, two, n),
  angelRadioNoCansDialog: (n) => d.angelRadioNoCansDialog(9, n),
  angelRadioPriceDialog: (n) => d.angelRadioPriceDialog(host, nothing, n),
  sendGiftNoCansDialog: (n) => d.sendGiftNoCansDialog(99, n),
  angelMissionDialog: (n) => d.angelMissionDialog(nothing, n),
  angelmissionListEmptyDialog: (n) => d.angelmissionListEmptyDialog(nothing, n),

  // The buttons are plain strings here, not objects with a text as in the shared pair, so that
  // pair cannot be passed.
  showUpgradeDialog: (n) =>
    d.showUpgradeDialog(n, 'Hear more', 'Members with Premium talk as long as they like.', [
      'Later',
      'Upgrade',
    ]),
  purchaseNameDialog: (n) => d.purchaseNameDialog(nothing, n),
  diversionDialog: (n) => d.diversionDialog(nothing, n),
  purchaseBlockDialog: d.purchaseBlockDialog,
  blockVIPSubscriptionDialog: d.blockVIPSubscriptionDialog,
  // The navigator comes before the amount here and after it in the next entry. The compiler
  // catches a swap, since a number is no navigator.
  getFreeCansDialog: (n) => d.getFreeCansDialog(n, 20),
  coinRewardDialog: (n) => d.coinRewardDialog(20, nothing, n),
  jpCoinRewardDialog: (n) => d.jpCoinRewardDialog(n),
  // The text travels inside an object under "message", not as a bare string.
  redeemAndroidCompensationDialog: (n) =>
    d.redeemAndroidCompensationDialog(n, { message: 'Here are 30 cans for the lost evening.' }),
  // The undefined in the middle holds the place of an argument that is left out. Without it the
  // navigator would slip into second place.
  freeDailyPresentDialog: (n) =>
    d.freeDailyPresentDialog(
      { image: ImageAssets.icon_popup_can_2, title: 'For you', desc: 'Five cans.', text: 'Thanks' },
      undefined,
      n,
    ),
  lineGetCoinRewardDialog: (n) => d.lineGetCoinRewardDialog(nothing, n),
  lineVIPSubscriptionDialog: d.lineVIPSubscriptionDialog,
  lineVIPDialog: (n) => d.lineVIPDialog(nothing, n),
  vardoPassBindSuccess: d.vardoPassBindSuccess,

  steamingCreateHintDialog: (n) => d.steamingCreateHintDialog(n),
  // This opener takes one object with the navigator as a field. The bare catalog function would
  // not do as an entry, because it would receive the navigator itself where it expects that
  // object. The same holds for the other entries that pass an object with a navigator.
  restoreBroadcastingDialog: (n) => d.restoreBroadcastingDialog({ navigator: n }),
  streamerDestroyRoom: (n) => d.streamerDestroyRoom(n, nothing),
  stopLiveBackgroundMusic: (n) => d.stopLiveBackgroundMusic(n, nothing),
  // Two callbacks come before the navigator, and both do nothing here.
  hostRadioStartDailog: (n) => d.hostRadioStartDailog(nothing, nothing, n),
  createLiveRoomFail: d.createLiveRoomFail,
  radioEndedDialog: (n) => d.radioEndedDialog(nothing, n),
  leaveRadioRoomDialog: (n) =>
    d.leaveRadioRoomDialog(n, 'Leave the room?', 'The room you minimized closes.', nothing),
  cannotJoinRadioDialog: d.cannotJoinRadioDialog,
  streamEndedDialog: (n) => d.streamEndedDialog({ navigator: n }),
  onAirLeaveHint: (n) => d.onAirLeaveHint({ navigator: n }),
  confirmDisabledOnAirDialog: (n) =>
    d.confirmDisabledOnAirDialog({
      navigator: n,
      callback: nothing,
      title: 'Close the mic seats?',
    }),
  showTopicDialog: (n) => d.showTopicDialog(n, 'What did you sing in the shower today?'),
  showRadioLikesButtonTutorial: d.showRadioLikesButtonTutorial,

  // The descriptions must reach the dialog with their placeholders intact: mark('catnip') yields a
  // dollar sign and the name in braces as literal text, because the backslash in the helper stops
  // the template from filling it in. Values for catnip and nextLevelName stand beside the texts.
  // There is no field for diff; the two numbers given lie 1000 - 700 = 300 apart.
  liveStreamerRankDialog: (n) =>
    d.liveStreamerRankDialog(n, {
      image: 'drawn/img_vip_level_3@2x.png',
      levelName: 'Rising voice',
      desc1: `You have ${mark('catnip')} points.`,
      desc2: `${mark('diff')} more make you a ${mark('nextLevelName')}.`,
      catnip: 700,
      nextLevelName: 'Star',
      nextThresholds: 1000,
    }),
  // The question and its two sides form one object, the member's own state a second one. With
  // errorHint set, the sample asks for the state with the hint.
  liveVoteDialog: (n) =>
    d.liveVoteDialog(
      n,
      {
        title: 'Votes: ',
        desc: 'Who sang it better?',
        left_button: side('Mina'),
        right_button: side('Kai'),
      },
      { tickets: 12, errorHint: true },
    ),
  showVipBadgeLevelUpgradeDialog: (n) => d.showVipBadgeLevelUpgradeDialog(n, { vipBadgeLevel: 8 }),
  // The first person is a plain object with a name and a gender, not a mapped model, and the
  // second is just a name.
  showUpdateNewGuardianKnightDialog: (n) =>
    d.showUpdateNewGuardianKnightDialog(n, { name: 'Mina', gender: false }, 'Kai'),
  gameHint: (n) => d.gameHint({ navigator: n, showGame: nothing, reward: 50 }),
  // The scores stand under "today", and the last argument names that same key, so the two belong
  // together. The winner's id 7 matches Mina's in the record above, and the two scores, 128,400
  // and 9,320, lie far apart.
  GameChampionDialog: (n) =>
    d.GameChampionDialog(
      n,
      {
        title: 'Champion of the day',
        description: 'Play again tomorrow.',
        your_winning_score: 'Your points',
        button_text: 'Play',
        today: {
          first_place: { user_id: 7, name: 'Mina', gender: false, score: 128_400 },
          current_user: { score: 9_320 },
        },
      },
      'today',
    ),

  // The undefined and the empty list keep the places of the second and third arguments, so that
  // the navigator lands in the fourth.
  alert: (n) => d.alert('Nothing here yet', undefined, [], n),
  acoountSoftBannedDialog: d.acoountSoftBannedDialog,
  betaSearchUserDailog: (n) => d.betaSearchUserDailog(nothing, n),
  likeIntro: (n) => d.likeIntro(two, n),
  profileErrorHint: d.profileErrorHint,
  logoutDialog: d.logoutDialog,
  // The answers travel inside the object here, under "actions", instead of as an argument of their
  // own.
  storeRating: (n) =>
    d.storeRating({ title: 'Do you like it here?', desc: 'Tell others.', actions: two }, n),
  AppStoreRatingDialog: (n) => d.AppStoreRatingDialog(n),
  StoreReviewDialog: d.StoreReviewDialog,
  starIntro: (n) => d.starIntro(nothing, n),
  TopPicksNoLikeDialog: (n) => d.TopPicksNoLikeDialog(n, 'No likes left'),
  brivoCampaign: (n) => d.brivoCampaign(nothing, n),
  winkAnswerDialog: d.winkAnswerDialog,
  promptUpdateInfo: (n) => d.promptUpdateInfo(nothing, n),
  improveUserInfoLastStep: (n) => d.improveUserInfoLastStep(nothing, n),
  imageReviewingDialog: d.imageReviewingDialog,

  forumCreateHintDialog: (n) => d.forumCreateHintDialog(n),
  duplicateHashTagDialog: (n) => d.duplicateHashTagDialog(n),
  forumCreateBlockHint: (n) => d.forumCreateBlockHint(n, 'You can write again tomorrow.'),
  broadcastDialog: (n) => d.broadcastDialog(n),
  confirmAgeInSensitive: (n) => d.confirmAgeInSensitive(n, nothing),

  // Besides the address, this one takes a callback and a name. The share entries below need the
  // navigator and the address alone.
  shareDialog: (n) => d.shareDialog(n, link, nothing, 'Mina'),
  shareTab: (n) => d.shareTab(n, link),
  shareProfile: (n) => d.shareProfile(n, link),
  shareStreamer: (n) => d.shareStreamer(n, link),
  shareWithFriends: (n) => d.shareWithFriends(n, link),
  shareMatch: (n) => d.shareMatch(n, link),
};
