import type { IntroPage } from '@/models/user/purchaseFields';
import type { GlyphName } from '@/ui/IconSelection';
import { type PageName, paywallWords } from '../seed/paywallWords';
import { helloProducts } from '../world/products';
import type { Reader } from '../world/words';

const icons: Readonly<Record<PageName, GlyphName>> = {
  MatchSpeedUp: 'icon_clock',
  CallOnlineList: 'icon_call',
  FindTargetFilter: 'icon_filter',
  FreeWink: 'icon_hello',
  MatchRecord: 'icon_history',
  MoveLocation: 'icon_locate',
  SeeFriendPic: 'icon_image',
  NearBy: 'icon_target',
  UnlockChatRoomFromTextPair: 'icon_message',
  AlreadyRead: 'icon_check',
  IncludeVip: 'icon_vip',
  default: 'icon_can',
  fast_pass: 'icon_clock',
  unlock_forum: 'icon_comment',
  unlock_profile: 'icon_image',
  match_ticket: 'icon_ticket',
  hello: 'icon_hello',
};

const star: readonly PageName[] = [
  'CallOnlineList',
  'FreeWink',
  'NearBy',
  'UnlockChatRoomFromTextPair',
];
const match: readonly PageName[] = [
  'MatchSpeedUp',
  'FindTargetFilter',
  'MatchRecord',
  'MoveLocation',
];
const seen: readonly PageName[] = ['SeeFriendPic', 'AlreadyRead'];

/** The evening's colours: the ground of a sheet, and a page's sign on it. */
const looks = {
  cans: { ground: '#3A2028', sign: '#FFC08F', ink: '#2A1016' },
  star: { ground: '#3D1A2C', sign: '#F0476C', ink: 'white' },
  match: { ground: '#22204A', sign: '#8B57D9', ink: 'white' },
  vip: { ground: '#2E1A45', sign: '#8A3FA0', ink: 'white' },
  aurix: { ground: '#332A14', sign: '#E0C27A', ink: '#2A1F08' },
};

/** How paywalls introduce what they sell. */
export function introductions(reader: Reader) {
  const words = paywallWords(reader);

  function introduce(kind: keyof typeof looks, names: readonly PageName[]) {
    const { ground, sign, ink } = looks[kind];
    const intro_pager = names.map((name): IntroPage => {
      const [title, desc] = words.pages[name];
      const icon = { icon_font: icons[name], icon_color: ink, background_color: sign };
      return { id: name, scenario: name, title, desc, ...icon };
    });
    return { enabled: true, dialog_color: ground, intro_pager };
  }

  return {
    star_intro_v2_config: { ...introduce('star', star), buy_cta: words.trial },
    match_intro_v2_config: { ...introduce('match', match), buy_cta: words.trial },
    vip_intro_v2_config: {
      ...introduce('vip', [...match, ...star, ...seen]),
      buy_cta: words.onward,
      more_cta: words.allPlans,
      hot_hint: words.popular,
      entry_cta: words.upgrade,
      show_promoted_item_only: false,
    },
    premium_aurix_intro_config: {
      ...introduce('aurix', ['IncludeVip', 'MatchSpeedUp', 'MoveLocation', ...seen]),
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
