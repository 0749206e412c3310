/**
 * The named events, one table a feature. The collector groups by these texts, misspelt ones too, so they never change.
 * To a name that ends in ":" or "_" the caller adds the rest, to the match dialogs' a scenario.
 */

export const MatchHistory = {
  Show: 'match_history:show',
  ClickDecision: 'match_history:click_decision',
} as const;
export const VozoDuriDialog = {
  Show: 'vozoduri_dialog:show',
  ClickFreeTrial: 'vozoduri_dialog:click_free_trial',
  ClickBuyCans: 'vozoduri_dialog:click_buy_cans',
  ClickUseCans: 'vozoduri_dialog:click_use_cans',
} as const;
/**
 * These are whole names. None ends in a colon or an underscore, so nothing is added to them.
 */
export const FlyerMode = {
  Show: 'flyer_mode:show',
  ClickAddLocation: 'flyer_mode:click_add_location',
  ClickCurrentLocation: 'flyer_mode:click_current_location',
  ClickLocationHistory: 'flyer_mode:click_location_history',
  PromptPermissionDialog: 'flyer_mode:prompt_permission_dialog',
  ShowPurchaseView: 'flyer_mode:show_purchase_view',
} as const;
/**
 * Incomplete by itself: a reason of 'timeout', for example, makes it 'location_failed:timeout'.
 */
export const LocationFailed = {
  Reason: 'location_failed:',
} as const;
export const OnlineBar = {
  Show: 'online_bar:show',
  PressAvatar: 'online_bar:press_avatar',
  PressMore: 'online_bar:press_more',
} as const;
/**
 * The first and the second prompt have separate names for the same three steps, so their answers
 * can be counted apart.
 */
export const StoreRatingV2 = {
  FirstShow: 'store_rating_v2:first_show',
  FirstAccept: 'store_rating_v2:first_accept',
  FirstDeny: 'store_rating_v2:first_deny',
  SecondShow: 'store_rating_v2:second_show',
  SecondAccept: 'store_rating_v2:second_accept',
  SecondDeny: 'store_rating_v2:second_deny',
} as const;
export const AutoMatch = {
  Trigger: 'auto_match:trigger',
  Cancel: 'auto_match:cancel',
} as const;
export const UpgradeDialog = {
  Show: 'upgrade_dialog:show',
  Select: 'upgrade_dialog:select',
} as const;
export const StarList = {
  EnterProfile: 'star_list:enter_profile',
  EnterLive: 'star_list:enter_live',
  Call: 'star_list:call',
} as const;
/**
 * A scenario brings its own leading colon, so it is simply appended: Show with PartyView gives
 * 'match_dialog:show:party_view'. Skip is sent as "dismiss", which is the word to look for in
 * collected data.
 */
export const MatchDialog = {
  Show: 'match_dialog:show',
  Skip: 'match_dialog:dismiss',
  Accept: 'match_dialog:accept',
  WillEnterRoom: 'match_dialog:will_enter_room',
  Scenario: {
    PartyView: ':party_view',
    OtherTabs: ':other_tabs',
    WatchingLive: ':watching_live',
    WatchingGallery: ':watching_gallery',
  },
} as const;
/**
 * The steps are those of MatchDialog under another prefix, which keeps the two apart: Accept with
 * WatchingLive gives 'match_dialog_v2:accept:watching_live'. WatchingGallery has no entry here, so
 * code that serves both tables cannot rely on it.
 */
export const MatchDialogV2 = {
  Show: 'match_dialog_v2:show',
  Skip: 'match_dialog_v2:dismiss',
  Accept: 'match_dialog_v2:accept',
  WillEnterRoom: 'match_dialog_v2:will_enter_room',
  Scenario: {
    PartyView: ':party_view',
    OtherTabs: ':other_tabs',
    WatchingLive: ':watching_live',
  },
} as const;
export const Campus = {
  Click: 'campus:click_bubble',
  Petition: 'campus:petition',
} as const;
export const Live = {
  MatchDidShow: 'live:match_did_show',
  ForumDidShow: 'live:forum_did_show',
  ForumPressStart: 'live:forum_press_start',
  ForumPressRoom: 'live:forum_press_room',
  MatchPressRoom: 'live:match_press_room',
  StartLiveSuccess: 'live:start_live_success',
  StopLive: 'live:stop_live',
  OpenNotification: 'live:open_notification',
} as const;
/**
 * Dismiss is sent as 'dimiss', so a query has to use that spelling.
 */
export const MatchAutoPrompt = {
  Show: 'match_auto_prompt:show',
  Start: 'match_auto_prompt:start',
  Dismiss: 'match_auto_prompt:dimiss',
} as const;
/**
 * Skip is sent as "skip" here, unlike in the match dialogs.
 */
export const StarInvitation = {
  Show: 'star_invitation:show',
  Skip: 'star_invitation:skip',
  Accept: 'star_invitation:accept',
} as const;
/**
 * Only Purchase takes an ending, after its underscore. The other two are whole names with a
 * differently spelt prefix, so a filter on 'advanced_filter:' does not find them.
 */
export const AdvancedFilter = {
  Purchase: 'advanced_filter:purchase_',
  OpenMap: 'advaced_filter:open_map',
  ChangeLocation: 'advaced_filter:change_location',
} as const;
/**
 * trackPurchaseEvent appends the product's id: 'star_month' gives 'purchase_success:star_month'.
 */
export const Purchase = {
  Success: 'purchase_success:',
} as const;
/**
 * These names have no colon, so splitting at one finds no feature in them.
 */
export const PhoneVerify = {
  MatchSuccess: 'match_phoneVerify_success',
  MatchFailed: 'match_phoneVerify_failed',
  LoginSuccess: 'login_phoneVerify_success',
  LoginFailed: 'login_phoneVerify_failed',
  RegisterSuccess: 'register_phoneVerify_success',
  RegisterFailed: 'register_phoneVerify_failed',
} as const;
