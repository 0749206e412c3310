/*
 * Builds one object of event settings, with a key for each place that shows events: banners,
 * bubble, float, promotion and chat campaign. Pictures and event pages get their links from the
 * `address` passed in, so the result depends on the caller's server. Banner entries come from one
 * helper, while the other shapes are written out by hand. Banners and the promotion choose their
 * audience by language number, the bubble and the float by the key `tw`.
 */
import type { ActionBanner } from '@/core/config/banners';
import { CHINESE, ENGLISH } from '@/core/session/regions';

/** The events in the remote configuration. Most of them are in Chinese. */
export function events(address: (path: string) => string) {
  // The language is part of the name and isn't added here: `strip('tea-zh')` asks for
  // `/pictures/strip/tea-zh.webp`. Name and `filter_languages` have to be kept in step by hand.
  const strip = (name: string) => address(`/pictures/strip/${name}.webp`);
  const cover = (name: string) => address(`/pictures/cover/${name}.webp`);
  // Also spread into the promotion below, so a change here reaches more than the banners. The
  // float and the chat campaign have switches of their own.
  const shared = { enabled: true, version: 1 };
  const lanterns = address('/event/lanterns');

  // `more` is spread last, so a banner that brings its own `enabled`, `version` or `img_url` wins
  // over the common values.
  const banner = (
    filter_languages: number,
    name: string,
    banner_title: string,
    more: ActionBanner,
  ): ActionBanner => ({ ...shared, filter_languages, banner_title, img_url: strip(name), ...more });

  return {
    angel_live_action_banner: [
      banner(ENGLISH, 'stage-en', 'Your turn to go live', {
        display_at: ['liveBelt'],
        action: 'live_tutorial',
      }),
      banner(CHINESE, 'lanterns-zh', '燈籠之夜', {
        display_at: ['live', 'forum'],
        action: 'browser',
        campaign_url: lanterns,
        show_event_schedule: true,
      }),
      banner(CHINESE, 'stage-zh', '換你開播', {
        display_at: ['live', 'forum', 'liveBelt'],
        action: 'live_tutorial',
      }),
      banner(CHINESE, 'tea-zh', '深夜茶館', {
        display_at: ['angel'],
        action: 'browser',
        campaign_url: address('/event/tea'),
      }),
      banner(CHINESE, 'catTest-zh', '我是什麼貓？', {
        display_at: ['live', 'forum'],
        action: 'orlem_divination',
      }),
      banner(CHINESE, 'party-zh', 'Tarvel X 大稻埕', {
        display_at: ['live', 'forum'],
        action: 'tarvel_voice_divination',
      }),
    ],
    schedule_banner: [
      banner(ENGLISH, 'party-en', 'A bar by the river', {
        event_page_url: address('/event/party'),
      }),
      banner(CHINESE, 'party-zh', 'Tarvel X 大稻埕', { event_page_url: address('/event/party') }),
    ],
    radio_campaign_bubble: {
      tw: [
        {
          float_url: address('/pictures/emoji/red-paper-lantern.webp'),
          float_text: '燈籠之夜',
          campaign_url: lanterns,
        },
        {
          float_url: address('/pictures/emoji/teacup-without-handle.webp'),
          float_text: '深夜茶館',
          campaign_url: address('/event/tea'),
        },
      ],
    },
    radio_campaign_global_float_v2: {
      tw: {
        enabled: true,
        image: address('/pictures/sticker/tea-zh.webp'),
        action: { type: 'browser', extra_value: address('/event/tea') },
      },
    },
    radio_promotion: [
      {
        ...shared,
        filter_languages: CHINESE,
        start_time: '2020-01-01T00:00:00Z',
        end_time: '2100-01-01T00:00:00Z',
        banner_title: '燈籠之夜',
        promotion_banner_url: cover('lanterns-zh'),
        action: 'browser',
        campaign_url: lanterns,
      },
    ],
    premium_chat_campaign: {
      enabled_v2: true,
      url: address('/event/tea'),
      cover: { display_v2: true, url: cover('tea-zh') },
    },
  };
}
