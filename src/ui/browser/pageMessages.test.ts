/*
 * Tests the two steps between a page's message and its effect: `readPageMessage` turns the text
 * into typed requests, and `mayAsk` decides by origin which of them count. In the table, an empty
 * list means that the text holds no valid request.
 */
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { User } from '@/models/User';
import { mayAsk } from './mayAsk';
import { type PageMessage, readPageMessage } from './pageMessages';

/**
 * Encoded twice: a quotation mark becomes %22 and then %2522. The reader has to undo both steps.
 */
const encoded = (value: unknown) => encodeURIComponent(encodeURIComponent(JSON.stringify(value)));
/**
 * The kind also contains `school_match`, so the first row proves that a form is read as a survey
 * alone.
 */
const form = { kind: 'submit_form school_match', data: [{ value: '0' }] };
/**
 * The address has an escape of its own, `%20`, which has to come out unchanged; decoding once too
 * often would make it a space.
 */
const action = {
  action: 'event_share_link',
  url: 'https://a.example/?b=1&c=%20',
  isReactNativeWebView: true,
};

describe('messages of pages', () => {
  it.each<[string, string, PageMessage[]]>([
    ['a survey before all others', encoded({ form }), [{ type: 'survey', form }]],
    ['a petition', 'school_petition', [{ type: 'schoolPetition' }]],
    ['no petition', 'school_petition!', []],
    ['a school', 'school_match/Riverside', [{ type: 'schoolMatch', school: 'Riverside' }]],
    ['a school without a name', 'school_match/', [{ type: 'schoolMatch', school: '' }]],
    [
      'an action',
      encoded(action),
      [{ type: 'eventAction', action: 'event_share_link', url: action.url }],
    ],
    [
      'two things at once',
      encoded({ isOrlemLiveCampaign: 'show_event_schedule', id: 109 }),
      [{ type: 'eventSchedule' }, { type: 'liveCampaign', id: '109' }],
    ],
    ['an id that is none', encoded({ isOrlemLiveCampaign: true, id: '../me' }), []],
    ['half an address', 'submit_form %E0%A4%A', []],
    ['no record', 'submit_form', []],
    ['nothing', '', []],
  ])('%s', (_, text, messages) => {
    expect(readPageMessage(text)).toEqual(messages);
  });

  it('are heard from the service’s own pages, and a survey from its own', () => {
    const link = 'https://survey.example/2027?member=7';
    // Only the link's origin is compared, so its path and query play no part.
    session.user = Object.assign(new User(), { inAppSurveyConfig: { link } });
    const survey: PageMessage = { type: 'survey', form };
    const match: PageMessage = { type: 'schoolMatch', school: '' };
    const heard = (origin: string) => [mayAsk(origin, survey), mayAsk(origin, match)];
    expect(heard(new URL(settings.EVENT_PAGE_DOMAIN).origin)).toEqual([true, true]);
    expect(heard('https://survey.example')).toEqual([true, false]);
    // Begins like the survey's address but is another host, so only a comparison of whole origins
    // refuses it.
    expect(heard('https://survey.example.evil.example')).toEqual([false, false]);
    // Browsers give this text as the origin of pages that have none of their own.
    expect(heard('null')).toEqual([false, false]);
  });
});
