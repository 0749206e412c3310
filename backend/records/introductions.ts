/*
 * Puts together the pages that paywalls show for each plan, for cans and for hellos. The lists of
 * names below say which pages a plan has and in what order; introduce drops those that isFor rules
 * out for this member, then joins words, icon and colours to each name. The name is the key to all
 * the tables, and only at the end may ids replace it by the one the app asks for.
 */
import type { IntroPage } from '@/models/user/purchaseFields';
import type { IntroPager } from '@/purchase/PurchaseController';
import type { GlyphName } from '@/ui/IconSelection';
import { type PageName, paywallWords } from '../seed/paywallWords';
import type { Member } from '../world/Member';
import { helloProducts } from '../world/products';

/**
 * The type demands every PageName, so a new page does not compile until it has an icon here.
 */
const icons: Readonly<Record<PageName, GlyphName>> = {
  MatchSpeedUp: 'icon_clock',
  MoveLocation: 'icon_locate',
  MatchRecord: 'icon_history',
  CallOnlineList: 'icon_call',
  FreeWink: 'icon_hello',
  WriteBack: 'icon_message',
  WhoViewsMe: 'icon_view',
  LockedPictures: 'icon_pwd',
  NearBy: 'icon_target',
  SeeFriendPic: 'icon_image',
  FindTargetFilter: 'icon_filter',
  IncludeVip: 'icon_vip',
  AlreadyRead: 'icon_check',
  MatchProfiles: 'icon_contact',
  default: 'icon_can',
  fast_pass: 'icon_clock',
  unlock_forum: 'icon_comment',
  unlock_profile: 'icon_image',
  match_ticket: 'icon_ticket',
  hello: 'icon_hello',
};

/** The app asks for these pages by the name that another one has in another plan. */
const ids: Partial<Record<PageName, IntroPager>> = {
  WhoViewsMe: 'SeeFriendPic',
  MatchProfiles: 'MatchRecord',
};

/** What only some members lack without the plan: nobody is sold what they have. */
const isFor: Partial<Record<PageName, (me: Member) => boolean>> = {
  // A gender that is not set counts as false, which leaves the page out.
  MatchRecord: ({ gender = false }) => gender,
  FindTargetFilter: ({ gender = false }) => gender,
  // Object() makes an empty object of undefined or null, so a member without this configuration
  // reads as not blurred instead of throwing.
  NearBy: (me) => Boolean(Object(Object(me).star_nearby_config).is_blurred),
};

// What each plan brings. A test tries all of it after buying.
const match: readonly PageName[] = ['MatchSpeedUp', 'MoveLocation', 'MatchRecord'];
const star: readonly PageName[] = [
  'CallOnlineList',
  'FreeWink',
  'WriteBack',
  'WhoViewsMe',
  'LockedPictures',
  'NearBy',
];
/**
 * Contains all of match and star, so a page added to either of them shows up here as well.
 */
const vip: readonly PageName[] = [...match, 'SeeFriendPic', ...star, 'FindTargetFilter'];
/**
 * MatchProfiles goes out under the id MatchRecord, yet isFor is asked by name, so the condition on
 * MatchRecord does not touch it.
 */
const aurix: readonly PageName[] = [
  'IncludeVip',
  'AlreadyRead',
  'MatchProfiles',
  'MatchSpeedUp',
  'MoveLocation',
  'SeeFriendPic',
];

/** The evening's colours: the ground of a sheet, and a page's sign on it. */
const looks = {
  cans: { ground: '#3A2028', sign: '#FFC08F', ink: '#2A1016' },
  star: { ground: '#3D1A2C', sign: '#F0476C', ink: 'white' },
  match: { ground: '#22204A', sign: '#8B57D9', ink: 'white' },
  vip: { ground: '#2E1A45', sign: '#8A3FA0', ink: 'white' },
  aurix: { ground: '#332A14', sign: '#E0C27A', ink: '#2A1F08' },
};

/** How paywalls introduce what they sell. */
export function introductions(me: Member) {
  const words = paywallWords(me);

  function introduce(kind: keyof typeof looks, names: readonly PageName[]) {
    const { ground, sign, ink } = looks[kind];
    // A page without a condition gives undefined, which ?? turns into true; a condition that
    // answers false stays false and removes the page.
    const intro_pager = names
      .filter((name) => isFor[name]?.(me) ?? true)
      .map((name): IntroPage => {
        const [title, desc] = words.pages[name];
        const icon = { icon_font: icons[name], icon_color: ink, background_color: sign };
        // WhoViewsMe gets the id SeeFriendPic but keeps its own name as scenario. That tells the
        // two apart in the vip plan, which has both.
        return { id: ids[name] ?? name, scenario: name, title, desc, ...icon };
      });
    return { enabled: true, dialog_color: ground, intro_pager };
  }

  // The app finds each paywall by its key here. Every one is the common part from introduce with
  // its own button texts added, and the hello page borrows the colours of cans.
  return {
    star_intro_v2_config: { ...introduce('star', star), buy_cta: words.trial },
    match_intro_v2_config: { ...introduce('match', match), buy_cta: words.trial },
    vip_intro_v2_config: {
      ...introduce('vip', vip),
      buy_cta: words.onward,
      more_cta: words.allPlans,
      hot_hint: words.popular,
      entry_cta: words.upgrade,
      show_promoted_item_only: false,
    },
    premium_aurix_intro_config: {
      ...introduce('aurix', aurix),
      buy_cta: words.onward,
    },
    cans_intro_v2_config: {
      ...introduce('cans', [
        'default',
        'fast_pass',
        'unlock_forum',
        'unlock_profile',
        'match_ticket',
      ]),
      buy_cta: words.onward,
      hot_hint: words.popular,
      show_upgrade_button: true,
      upgrade_hint: words.upgradeHint,
      upgrade_cta: words.memberships,
    },
    hello_intro_config: {
      ...introduce('cans', ['hello']),
      buy_cta: words.waves,
      hello_products: helloProducts,
    },
  };
}
