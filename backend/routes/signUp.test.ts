/** @jest-environment node */
import { once } from 'node:events';
import { WebSocket } from 'ws';
import { ApiRequest } from '../http/ApiRequest';
import { type Backend, startBackend } from '../server';
import type { Member } from '../world/Member';

let backend: Backend;
let me: Member;
beforeEach(async () => {
  // Port 0 lets the system choose a free port, so addresses must be built from backend.origin.
  // Each test gets a new backend and a newly registered member, and so may use up limits, move the
  // clock or change the password without touching the next test.
  backend = await startBackend({ port: 0, control: true });
  me = backend.world.accounts.register('ann@orlem.example', 'first-word', { name: 'Ann' });
});
afterEach(() => backend.close());

/**
 * Refusals do not throw here: the body is parsed whatever the status, and tests look for its error
 * field. A handler that returns nothing is expected to arrive as an empty object.
 */
async function post(path: string, body: object) {
  const reply = await fetch(backend.origin + path, { method: 'POST', body: JSON.stringify(body) });
  return reply.json();
}
const signIn = (password: string) =>
  post('/api/users/login', { email: 'ann@orlem.example', password });
/**
 * Reads the newest mail at the moment of the call, so it must come after the request that sends
 * one. With no mail it gives an empty string.
 */
const lastLink = () => backend.world.mails.all.at(-1)?.link ?? '';

it('speaks to each phone as its app does, from the sign-in on', async () => {
  const signInWith = (password: string, locale: string) =>
    post('/api/users/login', { email: 'ann@orlem.example', password, locale });
  expect(await signInWith('another word', 'ko')).toEqual({
    error: { message: '이메일 주소 또는 비밀번호가 맞지 않아요.' },
  });
  const onward = ({ vip_intro_v2_config }: Record<string, { buy_cta: string }>) =>
    vip_intro_v2_config?.buy_cta;
  // Both phones belong to one member, and the Chinese sign-in comes last. The final request with
  // the first token must still be answered in Korean, so the language cannot simply be that of the
  // latest sign-in.
  const { user } = await signInWith('first-word', 'ko');
  const other = await signInWith('first-word', 'zh');
  expect([user, other.user].map(onward)).toEqual(['계속', '繼續']);
  const again = await fetch(`${backend.origin}/api/me?token=${user.token}&locale=ko`);
  expect(onward(await again.json())).toBe('계속');
});

it('tells strangers nothing about members and clans, and opens no page for them', async () => {
  const other = 'http://localhost/';
  for (const path of ['/api/groups', '/api/groups/members', `/api/link_previews?url=${other}`]) {
    const reply = await fetch(backend.origin + path);
    expect(await reply.json()).toEqual({ error: { message: 'Please sign in again.' } });
  }
});

it('counts a school as proved once the mail to it was opened, and gives the pass once', async () => {
  // The pass is given only if this flag is exactly the string '1' and the request asks for it too.
  // Without either, the school would still count as proved, but no end date would come back.
  backend.world.flags.enable_back_to_school_campaign = '1';
  const { token } = me;
  const isProved = async () => {
    const reply = await fetch(`${backend.origin}/api/me/check_school_email_verify?token=${token}`);
    return (await reply.json()).verified;
  };
  // Follows the mailed link as the app does: the last part of the link is a code, decoding it
  // gives a path, and the path's parameters hold the id_token. Called again with no new mail, it
  // presents the same token, which is how the second opening below is refused.
  const open = async () => {
    const { path } = await (
      await fetch(`${backend.origin}/shortener/decode?code=${lastLink().split('/').at(-1)}`)
    ).json();
    const id_token = new URLSearchParams(path).get('id_token');
    return post('/api/email/confirm', { token, id_token, enable_back_to_school_campaign: true });
  };
  const school = { school_email: 'ann@riverside.example', school_domain: 'riverside.example' };

  await post('/api/me/verify_school_email', { token, ...school });
  expect(await isProved()).toBe(false);
  expect(await post('/api/email/confirm', { token, id_token: 'made up' })).toEqual({
    success: false,
  });
  expect(await open()).toEqual({ success: true, mate_speed_boost_expired_at: expect.any(String) });
  expect(await isProved()).toBe(true);
  expect(await open()).toEqual({ success: false });

  // A new mail brings a fresh token, so the proof succeeds again. The answer has no end date this
  // time, because the member already has one from the first pass.
  await post('/api/me/verify_school_email', { token, ...school });
  expect(await open()).toEqual({ success: true });
});

it('knows what a phone has asked for before its sign-in, also when it has changed its network', async () => {
  const { world } = backend;
  // Requests are built by hand here because only their sender matters: the device token stays the
  // same while the network it comes from changes. Both must give the same sender, or the second
  // lookup would not find the finished call.
  const senderIn = (from: string) =>
    new ApiRequest(world, [], { fields: { device_token: 'phone' }, from }).sender;
  await world.repeats.once(senderIn('home'), 'key', () => ({ user: me.id }));
  expect(await world.repeats.close(senderIn('street'), 'key')).toHaveProperty('done', true);
});

it('floods nobody with mails, but sends one to each pupil of a school, who have one address', async () => {
  const { mails } = backend.world;
  const ask = async (names: string[]) => {
    const emails = names.map((name) => ({ email: `${name}@orlem.example` }));
    // All requests leave at once, so which of them are refused is open. Only the number of errors
    // is counted.
    const answers = await Promise.all(emails.map((email) => post('/mobileapi/password', email)));
    return answers.filter(({ error }) => error).length;
  };
  // Of 50 requests for one address 10 pass and 40 are refused. The 300 that follow from the same
  // machine name 300 different addresses and all pass, so the limit is held per addressee. No mail
  // goes to the pupils, as they have no accounts.
  expect(await ask(Array(50).fill('ann'))).toBe(40);
  expect(mails.all).toHaveLength(10);
  expect(await ask(Array.from({ length: 300 }, (_, place) => `pupil${place}`))).toBe(0);
  expect(await signIn('first-word')).toHaveProperty('user');
});

it('takes a new password only with the link in the mail, and once', async () => {
  await post('/mobileapi/password', { email: 'nobody@orlem.example' });
  expect(backend.world.mails.all).toEqual([]);
  expect(await post('/mobileapi/password', { email: 'ann@orlem.example' })).toEqual({});
  // Only the path is kept, since post puts the origin in front itself. Opening the page on the
  // next line must not use up the link, because the password is sent to the same path afterwards.
  const { pathname } = new URL(lastLink());
  expect((await fetch(lastLink())).status).toBe(200);

  expect(await post('/password/made-up', { password: 'second-word' })).toHaveProperty('error');
  expect(await post(pathname, { password: 'second-word' })).toEqual({});
  expect(await post(pathname, { password: 'third-word' })).toHaveProperty('error');
  expect(await signIn('first-word')).toHaveProperty('error');
  expect(await signIn('second-word')).toHaveProperty('user');

  // A valid session is not enough to set a password this way: the verify_token must have been
  // issued as well.
  const forged = { token: me.token, verify_token: 'made up', password: 'third-word' };
  expect(await post('/api/users/set_password_from_sms', forged)).toHaveProperty('error');
});

it('ends with a new password the sessions before it, but the one in which it was chosen', async () => {
  const { origin, world } = backend;
  const [phone, stolen] = [(await signIn('first-word')).user, (await signIn('first-word')).user];
  const isIn = async ({ token }: { token: string }) =>
    'name' in (await (await fetch(`${origin}/api/me?token=${token}`)).json());
  // The id token and the password page are issued before the change, so that the test can show
  // both dying with the old password.
  const idToken = world.idTokens.issue(me.id);
  const page = `/password/${world.passwordSigns.issue(me)}`;
  expect([await isIn(phone), await isIn(stolen)]).toEqual([true, true]);

  const socket = new WebSocket(`${origin.replace('http', 'ws')}/.ws?ns=member`);
  await once(socket, 'open');
  socket.send(JSON.stringify({ t: 'd', d: { r: 1, a: 'auth', b: { cred: idToken } } }));
  // Reads messages until one contains "ok", so the socket is known to be signed in before the
  // password changes.
  while (!String((await once(socket, 'message'))[0]).includes('"ok"'));
  // Listening starts before the change, since a close that came earlier than the listener would
  // leave the await below hanging.
  const hasClosed = once(socket, 'close');

  const account = { email: 'ann@orlem.example', password: 'second-word' };
  // The request carries the phone's token, and that session is the one spared. The other sign-in
  // ends, though it used the same password.
  await post('/mobileapi/user/apply', { token: phone.token, ...account });
  expect([await isIn(phone), await isIn(stolen)]).toEqual([true, false]);
  expect(world.idTokens.read(idToken)).toBeUndefined();
  await hasClosed;
  // Nor does anything else from before lead back in.
  expect(await post(page, { password: 'third-word' })).toHaveProperty('error');

  // A password set through the mailed link is chosen in no session, so this time the phone is
  // signed out as well.
  await post('/mobileapi/password', { email: 'ann@orlem.example' });
  await post(new URL(lastLink()).pathname, { password: 'third-word' });
  expect(await isIn(phone)).toBe(false);
  expect(await signIn('third-word')).toHaveProperty('user');
});

it('looks at no more than a few wrong passwords and codes, and lets the member in after a while', async () => {
  const { clock, accounts } = backend.world;
  // The right password works as often as it is used.
  for (let i = 0; i < 30; i++) expect(await signIn('first-word')).toHaveProperty('user');
  const phone = '912345678';
  const code = accounts.sendCode(phone);
  const guess = (guessed: string) => post('/phone-verification', { phone, code: guessed });
  // Ten wrong passwords and ten wrong codes, one of each per round. The 30 right sign-ins before
  // them must not have counted, and afterwards even the right password and code are refused.
  for (let i = 0; i < 10; i++) await Promise.all([signIn(`word ${i}`), guess(`${i}`)]);
  const tooMany = { error: { message: expect.stringContaining('too many') } };
  expect([await signIn('first-word'), await guess(code)]).toEqual([tooMany, tooMany]);
  // Moves the world's clock on by 600,000 ms, ten minutes, without real waiting. The code sent
  // before the wrong guesses has to be still valid then, as no new one is requested.
  clock.move(600_000);
  expect(await signIn('first-word')).toHaveProperty('user');
  expect(await guess(code)).toHaveProperty('token');
});
