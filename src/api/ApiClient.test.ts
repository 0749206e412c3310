import { createDecipheriv, createHash } from 'node:crypto';
import { TextEncoder } from 'node:util';
import { EventBus } from '@/core/EventBus';
import { DAY } from '@/core/time/units';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { request, upload } from '@/platform/http';
import { Unreached } from '@/platform/SpokenError';
import { ApiClient } from './ApiClient';
import { Once } from './route';
import { ServerError } from './ServerError';

jest.mock('@/platform/http', () => ({ request: jest.fn(), upload: jest.fn() }));
jest.mock('@/platform/os', () => ({ isAndroid: true, isIOS: false, os: 'android' }));
jest.mock('@/platform/scriptBundle', () => ({
  scriptBundle: { runningVersion: async () => 7 },
}));
jest.mock('@/core/NativeBridge', () => ({
  NativeBridge: { cloudUUID: 'cloud', fetchLoginKey: async (text: string) => `key of ${text}` },
}));

// Phones and browsers have one; the test's browser does not.
globalThis.TextEncoder = TextEncoder as typeof globalThis.TextEncoder;

const client = ApiClient.sharedInstance();
const server = jest.mocked(request);
const uploads = jest.mocked(upload);

const answer = (body: unknown, status = 200) => {
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  server.mockResolvedValue({ status, body: text });
  uploads.mockResolvedValue({ status, body: text });
};

/** The last request as the server sees it. */
const seen = () => {
  const [address, { method, headers, body } = {}] = server.mock.lastCall ?? [''];
  const { pathname, search, searchParams } = new URL(address);
  return { method, headers, path: pathname, search, query: Object.fromEntries(searchParams), body };
};
const seenBody = () => JSON.parse(seen().body ?? '');

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  answer({});
  client.authData.token = 't1';
});

describe('what a request carries', () => {
  it('lets the sign-in and device data win over the caller, and the caller over nothing', async () => {
    const profile = { token: 'x', app_version: '9', email: 'a@b.c' };
    await client.apply(profile);
    expect(seenBody()).toMatchObject({ token: 't1', email: 'a@b.c' });
    expect(seenBody().app_version).toBe(client.defaultData.app_version);

    delete client.authData.token;
    await client.apply(profile);
    expect(seenBody().token).toBe('x');
  });

  it('writes a query with lists joined, null as text and unset values left out', async () => {
    await client.muteUsers({ user_ids: [1, 2, 3] });
    expect(seen().search).toMatch(/^\?user_ids=1%2C2%2C3&token=t1&device_model=/);
    await client.muteUsers({ user_ids: null });
    expect(seen().query.user_ids).toBe('null');
    await client.fetchArticles({ cursor: '', limit: 50 });
    expect(seen().query).not.toHaveProperty('cursor');
  });

  it('sends a DELETE with a body', async () => {
    await client.unfollowUser(5);
    expect(seen()).toMatchObject({
      method: 'DELETE',
      path: '/api/me/followed_users/5',
      search: '',
    });
    expect(seenBody().token).toBe('t1');
  });

  it('takes an id out of the request where the path needs it', async () => {
    await client.roomHistoriesCall({ id: 8 });
    expect(seen().path).toBe('/api/rooms/8/room_histories/call');
    expect(seenBody()).toMatchObject({ is_video_call: false, bonus_likes: 0 });
    expect(seenBody()).not.toHaveProperty('id');
  });

  it('keeps an id within its segment of the path', async () => {
    await client.fetchArticleById('../me?a=b#c');
    expect(seen().path).toBe('/api/articles/..%2Fme%3Fa%3Db%23c');
    server.mockClear();
    for (const id of ['', '.', '..']) await expect(client.fetchArticleById(id)).rejects.toThrow();
    expect(server).not.toHaveBeenCalled();
  });

  it('opens only the code of a short link, and makes links from encoded paths', async () => {
    await client.decodeAppLink({ code: 'Xy7Q?ref=1' });
    expect(seen()).toMatchObject({ search: '?code=Xy7Q', headers: { token: 't1' } });
    await client.encodeAppLink({ path: 'pnType=share_profile%26userId=5' });
    expect(seen().search).toBe('?path=pnType=share_profile%26userId=5');
  });

  it('names a payment in its head, and not in its body', async () => {
    answer({ coin: 0 });
    await client.exchangeLikes({ coin: 5 }, new Once('k'));
    expect(seen().headers).toMatchObject({ 'Idempotency-Key': 'k' });
    expect(seenBody()).toMatchObject({ coin: 5 });
    expect(seenBody()).not.toHaveProperty('key');
  });

  it('takes an empty answer to a payment for none', async () => {
    for (const empty of [{}, null, 'x'].map((body) => JSON.stringify(body))) {
      answer(empty);
      const paid = client.exchangeLikes({ coin: 5 }, new Once('k'));
      await expect(paid).rejects.toMatchObject({ answered: false });
    }
  });

  it('keeps the session token out of analytics', async () => {
    await client.eventTracking({ event_name: 'e' });
    expect(seenBody()).toMatchObject({ event_name: 'e', device_model: expect.any(String) });
    expect(seenBody()).not.toHaveProperty('token');
  });
});

describe('a lost reply', () => {
  const keys = () => server.mock.calls.map(([, init]) => init?.headers?.['Idempotency-Key']);
  const offline = new Unreached('offline');
  beforeEach(() => server.mockClear());

  it('is asked for once more, with the same key, when something was to change', async () => {
    server.mockRejectedValueOnce(offline);
    expect(await client.sendTopPickLike({ user_id: 1 })).toEqual({});
    answer('', 500);
    await expect(client.sendTopPickLike({ user_id: 1 })).rejects.toThrow();
    const [first, again, next, last] = keys();
    expect([again, last]).toEqual([first, next]);
    expect(next).not.toBe(first);
    expect(keys()).toHaveLength(4);
  });

  it.each<[string, () => Promise<unknown>]>([
    ['is only read', () => client.fetchRewards()],
    [
      'went to a service that may not know keys',
      () => client.voteTickets({ vote_topic: 'a', vote_for: {} }),
    ],
  ])('is left to the caller when the request %s', async (_, ask) => {
    server.mockRejectedValueOnce(offline);
    await expect(ask()).rejects.toBe(offline);
    expect(keys()).toEqual([undefined]);
  });

  it('keeps nobody waiting twice, and a refusal is no lost reply', async () => {
    answer({ error: 'No' });
    await expect(client.sendTopPickStart()).rejects.toThrow('No');
    jest.useFakeTimers();
    server.mockImplementationOnce(async () => {
      jest.advanceTimersByTime(60_000);
      throw offline;
    });
    await expect(client.sendTopPickStart()).rejects.toBe(offline);
    jest.useRealTimers();
    expect(server).toHaveBeenCalledTimes(2);
  });

  it.each`
    what                      | reply                                         | outcome
    ${'what was done'}        | ${{ done: true, answer: { success: true } }}  | ${{ answer: true }}
    ${'nothing of a refusal'} | ${{ done: true, answer: { success: false } }} | ${undefined}
    ${'what was not done'}    | ${{ done: false }}                            | ${undefined}
  `('is answered later with $what', async ({ reply, outcome }) => {
    answer(reply);
    const found = await client.createClanGroups({ name: 'Owls' }, new Once('k').closed());
    expect(found).toEqual(outcome);
    expect([seen().method, seen().path]).toEqual(['DELETE', '/api/requests/k']);
  });

  it.each([
    ['where the service says nothing of it', 'k', {}],
    ['when the service has forgotten it', `${Date.now() - 2 * DAY}-k`, { done: false }],
  ])('stays unknown %s', async (_, key, reply) => {
    answer(reply);
    const asked = client.createClanGroups({ name: 'Owls' }, new Once(key).closed());
    await expect(asked).rejects.toMatchObject({ answered: true });
  });
});

describe('what a reply becomes', () => {
  it.each([
    [{ error: 'No' }, 200, 'No', undefined],
    [{ error: { message: 'Busy', code: 2004 } }, 200, 'Busy', 2004],
    [{ error: { code: 2004 } }, 200, 'Please try again later', 2004],
    [{ error: true }, 200, 'Please try again later', undefined],
    [{ message: 'Too Many Requests' }, 429, 'Please try again later', 429],
    [{ message: 'Internal Server Error' }, 500, 'Please try again later', 500],
    ['<html>', 503, 'Please try again later', 503],
  ])('fails with a ServerError for %j', async (body, status, message, code) => {
    answer(body, status);
    const error = await client.confirmTos().catch((error: ServerError) => error);
    expect(error).toBeInstanceOf(ServerError);
    expect(error).toMatchObject({ message, code });
  });

  it('takes no word of a broken service for a refusal, and shows it all the same', async () => {
    const refusal = { error: { message: 'Something broke' } };
    for (const [status, answered] of [
      [200, true],
      [500, false],
    ] as const) {
      answer(refusal, status);
      for (const ask of [() => client.confirmTos(), () => client.purchaseIosProduct('receipt')])
        await expect(ask()).rejects.toMatchObject({ message: 'Something broke', answered });
    }
  });

  it.each([[{ error: '' }], [{ error: false }], [{}], [[1]], ['3']])(
    'resolves %j',
    async (body) => {
      answer(body, 404);
      await expect(client.confirmTos()).resolves.toEqual(body === '3' ? 3 : body);
    },
  );

  it('passes on a lost connection, and shows nobody the page that somebody else has answered', async () => {
    answer('<!DOCTYPE html><title>Welcome to our Wi-Fi</title>');
    await expect(client.confirmTos()).rejects.toThrow('Please try again later');
    const offline = new TypeError('Network request failed');
    server.mockRejectedValue(offline);
    await expect(client.confirmTos()).rejects.toBe(offline);
  });

  it('judges a receipt by the body alone', async () => {
    answer({ id: 3 }, 503);
    await expect(client.purchaseIosProduct('receipt')).resolves.toEqual({ id: 3 });
  });

  it('waits for each answer as long as its kind allows', async () => {
    const limit = async (asked: Promise<unknown>) => {
      await asked;
      return server.mock.lastCall?.[1]?.limit;
    };
    expect(await limit(client.purchaseIosProduct('receipt'))).toBe(30);
    expect(await limit(client.meShow())).toBe(20);
    expect(await limit(client.confirmTos())).toBeUndefined();
    // The next message waits behind it.
    expect(await limit(client.sendTextMessage(1, { message: 'hi' }, 'free'))).toBe(12);
  });

  it('maps records, marks promoted members and pairs a page with its meta', async () => {
    answer({ data: [{ id: 1 }], meta: { total: 9 } });
    const [users, meta] = await client.fetchProfession({});
    expect(users[0]).toBeInstanceOf(User);
    expect(meta).toEqual({ total: 9 });
    await expect(client.fetchPromoteUserList()).resolves.toMatchObject([{ isPromoted: true }]);
    answer({ error: 'No' });
    await expect(client.fetchPromoteUserList()).resolves.toEqual([]);
  });

  it('leaves out what is empty, also whole records of a list, but for lists that are read by index', async () => {
    const ada = { id: 1, name: 'Ada', picture: null };
    const taplytics_bundle = [{}, { vip: 'a' }];
    answer({ users: [null, ada, {}], months: [null, { month: 1 }], meta: null, taplytics_bundle });
    await expect(client.fetchWhoLikesMe({})).resolves.toStrictEqual({
      users: [{ id: 1, name: 'Ada' }],
      months: [{ month: 1 }],
      taplytics_bundle,
    });
  });

  it('takes nothing but a list for a list', async () => {
    for (const reply of [{ id: 1 }, null, 'none']) {
      answer(reply);
      await expect(client.fetchRooms({})).rejects.toThrow('Please try again later');
      await expect(client.fetchRewards()).rejects.toThrow('Please try again later');
    }
    answer([null, { category: 'talk', topics: [] }]);
    await expect(client.getMatchTopics()).resolves.toEqual([{ category: 'talk', topics: [] }]);
    answer({ users: { id: 1 } });
    await expect(client.fetchSearchUser({ keyword: 'a' })).resolves.toBeNull();
  });

  it('tells a live room that is open from a room that was made', async () => {
    answer({ peep_roomname: 'r', peep_room_history_id: 4 });
    await expect(client.dialFreeProfession(1, {})).resolves.toHaveProperty('peep_roomname', 'r');
    answer({ id: 4, unread_count: 2 });
    await expect(client.dialFreeProfession(1, {})).resolves.toMatchObject({ unreadCount: 2 });
  });
});

describe('login', () => {
  it('signs e-mail credentials so that the server can read them, and reports the running bundle', async () => {
    answer({ user: { id: 1, token: 't2' } });
    await expect(client.login({ email: 'a@b.c', password: 'pä' })).resolves.toBeInstanceOf(User);
    const { sign, experiment_id, code_push_version } = seenBody();
    expect([experiment_id, code_push_version]).toEqual([1, 7]);
    const key = `key of a@b.cpä${client.defaultData.device_token}`;
    expect(openssl(sign, key)).toBe('a@b.cpä');

    await client.login({ email: 'a@b.c', password: '' });
    expect(seenBody()).not.toHaveProperty('sign');
  });

  it('opens the maintenance page for HTTP 503 and turns every other failure into a ServerError', async () => {
    const opened = jest.fn();
    const subscription = EventBus.addListener('SystemMaintenance', opened);
    answer('', 503);
    await expect(client.login({ token: 't1' })).resolves.toBeUndefined();
    expect(opened).toHaveBeenCalledTimes(1);
    subscription.remove();

    server.mockRejectedValue(new Unreached('Network request failed'));
    const failure = await client.login({ token: 't1' }).catch((error) => error);
    expect(failure).toBeInstanceOf(ServerError);
    expect(failure).toMatchObject({ message: 'Network request failed', answered: false });

    answer({ error: 'No' });
    await expect(client.login({ token: 't1' })).rejects.toMatchObject({ answered: true });
  });
});

describe('uploads', () => {
  it.each([
    ['', 413, 'image file too large', 'moved'],
    ['moved', 500, 'Please try again later', 'moved'],
    ['', 200, 'fail', 'fail'],
    ['moved', 200, 'moved', 'moved'],
    [{ error: 'refused' }, 200, 'refused', 'refused'],
    ['<html>', 200, 'Please try again later', 'Please try again later'],
    ['<html>', 502, 'Please try again later', 'Please try again later'],
    [{}, 422, 'Please try again later', 'Please try again later'],
    [{ error: { message: 'Too quiet' } }, 422, 'Please try again later', 'Too quiet'],
  ])('explain %j with status %i', async (body, status, picture, voice) => {
    answer(body || (status === 413 ? 'moved' : ''), status);
    await expect(client.uploadPicture('file:///a.jpg')).rejects.toThrow(picture);
    await expect(client.uploadVoiceIntro('vi001.aac')).rejects.toThrow(voice);
  });

  it('send a recording from the documents folder with the price of the message', async () => {
    answer({ history: { id: 1 } });
    await client.sendAudioMessage(3, 'vi001.aac', 5, undefined, new Once('k'));
    expect(uploads.mock.lastCall?.[1].headers).toEqual({ 'Idempotency-Key': 'k' });
    await client.sendAudioMessage(3, 'vi001.aac', null, undefined, 'free');
    const [address, { file, fields, headers } = {}] = uploads.mock.lastCall ?? [];
    expect(address).toMatch(/\/api\/rooms\/3\/audio\?price=null$/);
    expect(headers).not.toMatchObject({ 'Idempotency-Key': 'k' });
    expect(file).toMatchObject({ field: 'asset', uri: expect.stringMatching(/\/vi001\.aac$/) });
    expect(fields).toMatchObject({ token: 't1', device_model: expect.any(String) });
  });
});

describe('the side services', () => {
  it.each([
    ['success', '0912345678', true],
    ['success', '091234567', false],
    ['success', '091234567*', false],
    ['fail', '0912345678', false],
  ])('accept a pass only with %s and a whole number: %s', async (result, number, accepted) => {
    answer(
      `<?xml version="1.0"?><AuthResult><result>${result}</result><userData><subNo>${number}</subNo></userData></AuthResult>`,
    );
    await expect(client.checkVardoPass()).resolves.toEqual(accepted && { sub_no: number });
  });

  it('are waited for no longer than five seconds, and some are done without', async () => {
    server.mockRejectedValue(new Unreached('Request Timeout'));
    await expect(client.fetchCountryCode()).resolves.toBeUndefined();
    await expect(client.fetchLanguagesV2()).rejects.toThrow('Request Timeout');
    expect(server.mock.calls.slice(-2).map(([, options]) => options?.limit)).toEqual([5, 5]);
  });
});

/** What `openssl enc -d -aes-256-cbc -md md5 -a` reads. */
function openssl(sign: string, passphrase: string): string {
  const data = Buffer.from(sign, 'base64');
  const hash = (...parts: Uint8Array[]) => createHash('md5').update(Buffer.concat(parts)).digest();
  const secret = [Buffer.from(passphrase), data.subarray(8, 16)];
  const first = hash(...secret);
  const second = hash(first, ...secret);
  const decipher = createDecipheriv(
    'aes-256-cbc',
    Buffer.concat([first, second]),
    hash(second, ...secret),
  );
  return decipher.update(data.subarray(16), undefined, 'utf8') + decipher.final('utf8');
}
