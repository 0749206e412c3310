/** The requests that pages can send. */
export type PageMessage =
  | { type: 'survey'; form: SurveyForm }
  | { type: 'schoolPetition' }
  | { type: 'schoolMatch'; school: string }
  | { type: 'eventAction'; action?: string; url?: string }
  | { type: 'eventSchedule' }
  | { type: 'liveCampaign'; id: string };

/**
 * The page's own fields are kept as they come; only `data`, the list of answers, has a known
 * shape.
 */
export interface SurveyForm {
  data?: { value?: unknown }[];
  [field: string]: unknown;
}

/** Records are encoded twice. */
const recordIn = (text: string) => JSON.parse(decodeURIComponent(decodeURIComponent(text)));

/**
 * Order matters, as the first match wins: a text with both 'submit_form' and 'school_match' is a
 * survey. The marks consist of letters and underscores, which percent-encoding leaves alone, so
 * they can be sought before decoding.
 */
const tests: readonly ((text: string) => PageMessage | undefined)[] = [
  (text) =>
    text.includes('submit_form') ? { type: 'survey', form: recordIn(text).form } : undefined,
  (text) => (text === 'school_petition' ? { type: 'schoolPetition' } : undefined),
  (text) =>
    text.includes('school_match')
      ? { type: 'schoolMatch', school: text.replace('school_match/', '') }
      : undefined,
  (text) => {
    const isAction = ['action', 'event', 'isReactNativeWebView'].every((mark) =>
      text.includes(mark),
    );
    if (!isAction) return undefined;
    const { action, url } = recordIn(text);
    return { type: 'eventAction', action, url };
  },
];

/** A text may contain both of these. */
const lastTests: typeof tests = [
  (text) => (text.includes('show_event_schedule') ? { type: 'eventSchedule' } : undefined),
  (text) => {
    if (!text.includes('isOrlemLiveCampaign')) return undefined;
    // A numeric 42 and a text "42" both become '42'. A missing id becomes 'undefined', which the
    // digit test refuses.
    const id = String(recordIn(text).id);
    // Only digits are safe in an address.
    return /^\d+$/.test(id) ? { type: 'liveCampaign', id } : undefined;
  },
];

/** The first matching test decides. Unreadable texts are ignored. */
export function readPageMessage(text: string): PageMessage[] {
  try {
    for (const test of tests) {
      const message = test(text);
      if (message) return [message];
    }
  } catch {
    // A marked but unreadable record stops everything here; the last tests are not tried.
    return [];
  }
  // Each test has its own catch, so one failure can't hide the other's result. With both marks the
  // schedule comes first.
  return lastTests.flatMap((test) => {
    try {
      return test(text) ?? [];
    } catch {
      return [];
    }
  });
}
