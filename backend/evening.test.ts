/** @jest-environment node */
import { DAY, HOUR, MINUTE, SECOND } from '@/core/time/units';
import { plainClient } from './realtime/database/plainClient';
import { type Backend, startBackend } from './server';
import { vipStages } from './world/levels';
import type { Member } from './world/Member';
import { beginOf } from './world/spans';

let backend: Backend;
beforeAll(async () => {
  // Port 0 lets the system choose a free port, so the address has to be read from `origin` of the
  // started backend.
  backend = await startBackend({ port: 0, control: true });
  // The evening belongs to members.
  backend.world.residents.clear();
});
afterAll(() => backend.close());

/** What is worth something else than it costs, and its likes. */
const worths: Record<string, [catnip: number, likes: number]> = {
  rose: [20, 40],
  cookie: [10, 10],
  plush_bear: [66, 66],
  bouquet: [99, 99],
  toy_duck: [10, 10],
  toy_panda: [40, 40],
  toy_unicorn: [300, 360],
  seedling: [10, 10],
  fireworks: [520, 624],
  crown: [1999, 2998],
  own_portrait: [0, 0],
  evening_star: [0, 0],
};

// Bob gives and pays while the test keeps its own tally in `given`, and the sums that the service
// tells are compared with it. The steps build on one another: they share one world and one clock,
// and the amounts carry over, so a gift added early changes the figures expected further down.
it('tells the same sums of an evening everywhere, and begins anew with the hour and the month', async () => {
  const { origin, world } = backend;
  const { calls, clock, contests, coupons, members, rooms, streams } = world;
  // On no edge of an hour, a week or a month.
  clock.move(beginOf.month(clock.now(), 1) + 9 * DAY + 14 * HOUR + 5 * MINUTE - clock.now());
  const add = (name: string, fields: Partial<Member> = {}) =>
    members.add({ name, country: 'TW', languages: [1], coin: 10_000, pearl: 50, ...fields });
  // Ann receives, Bob gives, and Cid hosts the rival room and looks at the rankings from outside.
  // Because Bob is the only giver, what he has given and what she has got must be the same number.
  const ann = add('Ann', { is_angel: true, angel_price_per_min: 50, is_contracted: true });
  const [bob, cid] = [add('Bob'), add('Cid')];
  const clan = world.clans.create(bob, { name: 'Owls', description: '' });

  // Takes a route as "VERB /path". A GET carries the token and the fields in its query, other
  // verbs in a JSON body. `fields` are spread last, so a caller can override the limit of 1000. An
  // answer with `error` fails the test at the step that caused it.
  async function ask(by: Member, route: string, fields: Record<string, unknown> = {}) {
    const [method = '', path] = route.split(' ');
    const sent = { token: by.token, limit: 1000, ...fields };
    const query = method === 'GET' ? `?${new URLSearchParams(sent as never)}` : '';
    const body = method === 'GET' ? undefined : JSON.stringify(sent);
    const answer = await (await fetch(`${origin}${path}${query}`, { method, body })).json();
    expect(answer).not.toHaveProperty('error');
    return answer;
  }
  const live = await plainClient(origin, { instance: 'live', cred: world.idTokens.issue(bob.id) });
  // `Object` turns a null into an empty object, so taking a field out of it gives undefined, and
  // not an exception.
  const read = async (path: string) => Object((await live.ask('g', { p: path })).d);

  const room = streams.open(ann, 'Late talk');
  const rival = streams.open(cid, 'Later talk');
  for (const stream of [room, rival])
    await ask(bob, `POST /api/room_histories/${stream.id}/listen_histories/join`);
  const here = { other_user_id: ann.id, room_history_id: room.id };
  const given = { catnip: 0, likes: 0 };
  // What is asked for need not be what is given: "surprise" and "toy_machine" are not in `worths`,
  // so the name in the reply, that of the drawn present, decides what is added.
  async function give(name: string, fields = {}) {
    const { name: drawn } = await ask(bob, 'POST /api/professions/give_present', {
      ...here,
      ...fields,
      name,
    });
    // A present that `worths` does not list counts as NaN. That spreads through the tally, so the
    // later comparisons fail where a silent 0 might hide the gap.
    const [catnip, likes] = worths[drawn] ?? [Number.NaN, Number.NaN];
    given.catnip += catnip;
    given.likes += likes;
    return catnip;
  }

  // Gifts of each kind: bought, drawn, grown, one's own, free, and for pearls.
  for (const name of ['rose', 'surprise', 'toy_machine', 'toy_machine', 'seedling', 'crown'])
    await give(name);
  await give('own_portrait', { is_personal_present: true });
  await give('evening_star');
  const likes = { ...here, amount: 20, is_free_like: false };
  await ask(bob, 'POST /api/professions/give_stream_room_likes', likes);
  await ask(bob, 'POST /api/professions/give_stream_room_likes', { ...here, is_free_like: true });
  // Twenty likes from `amount`, and a free one, which counts as 1. Neither call adds catnip.
  given.likes += 21;
  // A bid adds its whole price to the catnip and nothing to the likes.
  await ask(bob, 'POST /api/knight/bid', { user_id: ann.id, price: 100 });
  given.catnip += 100;
  // A raffle is for whoever is quick.
  await ask(bob, 'POST /api/professions/send_red_envelope', { ...here, coin: 100 });

  const info = async () => read(`radio_room/${room.id}/gift_info`);
  const head = async () => (await info()).gift_receivers[ann.id].count;
  const contest = contests.begin(room, rival);
  clock.move(15 * SECOND);
  // The room's count runs on from the gifts before the contest, and this is where it stood at the
  // start, so only the difference belongs to the contest. By the table fireworks bring 520 and
  // own_portrait 0, which makes 520.
  const { initialMainGift } = await read(`radio_room/${room.id}/pk_info`);
  const during = (await give('fireworks')) + (await give('own_portrait'));
  expect((await head()) - initialMainGift).toBe(during);
  // Moves by just the time that is left, so the clock stands exactly on `endsAt`. The rose after
  // it comes too late: Bob is the best giver with 520, not 540, though the rose still counts in
  // the other sums.
  clock.move(contest.endsAt - clock.now());
  await give('rose');
  const mvp = { user_id: ann.id, pk_id: contest.id };
  expect(await ask(cid, 'GET /api/stream_room_pk/get_pk_mvp', mvp)).toMatchObject({
    id: bob.id,
    catnip: during,
  });

  /** Everything that says what Ann has got from Bob in a span. */
  async function sums() {
    // Whoever is missing from a list counts as 0, so the same function also works when a new hour
    // or month has emptied a ranking.
    const one = (list: { id: number; catnip: number }[], { id }: Member) =>
      list.find((entry) => entry.id === id)?.catnip ?? 0;
    const month = await ask(ann, 'GET /api/streamer_reports/catnip_summary');
    const cash = await ask(ann, 'GET /api/cash_change');
    const profile = await ask(bob, `GET /api/professions/${ann.id}`);
    // Each span gives a pair, Ann among the receivers and Bob among the givers. Flattened, the
    // three pairs are the six numbers that `all` expects.
    const spans = await Promise.all(
      ['day', 'week', 'month'].map(async (duration) => [
        one((await ask(cid, 'GET /api/professions/ranking', { duration })).users, ann),
        one(
          (await ask(cid, 'GET /api/professions/global_donators_ranking', { duration })).users,
          bob,
        ),
      ]),
    );
    const { users: couples } = await ask(cid, 'GET /api/professions/cp_ranking');
    const { users: hour } = await ask(cid, 'GET /HourlyRanking', { hour_shift: 0 });
    const { users } = await ask(cid, `GET /api/professions/${ann.id}/donators_ranking`);
    return {
      account: profile.catnip,
      unpaid: cash.pending_amount + cash.cash_count,
      report: month.current_month_record[0].total_catnips,
      hour: one(hour, ann),
      spans: spans.flat(),
      couple: one(couples, ann),
      supporter: one(users, bob),
    };
  }
  const all = (catnip: number) => ({
    account: catnip,
    unpaid: catnip,
    report: catnip,
    hour: catnip,
    spans: Array(6).fill(catnip),
    couple: catnip,
    supporter: catnip,
  });
  // Without the three draws the tally is 2669: 20 + 10 + 1999 for rose, seedling and crown, 100
  // for the bid, 520 for the fireworks and 20 for the late rose. The 100 coins of the raffle
  // belong to none of these sums.
  expect(await sums()).toEqual(all(given.catnip));
  const { catnip_earned, ranking } = await info();
  expect([catnip_earned, await head(), Object(ranking[0]).catnip_sent]).toEqual(
    Array(3).fill(given.catnip),
  );

  // Likes count for the room, its host, and the level of whoever gives them.
  const onAir = await ask(cid, 'GET /api/professions/streamers');
  const listed = onAir.users.find(({ id }: Member) => id === ann.id);
  const { streamer_likes, streamer_level } = await ask(ann, 'GET /api/me/streamer_level_info');
  const { meta: vip } = await ask(bob, 'GET /api/me/vip_badge_info_v2');
  const { stream_room_likes_count } = await ask(bob, 'GET /api/me/topped_up_records');
  expect([
    (await live.ask('g', { p: `radio_room/${room.id}/likes_count` })).d,
    listed.room_stream_room_likes_count,
    streamer_likes,
    vip.current_stage,
    stream_room_likes_count,
  ]).toEqual(Array(5).fill(given.likes));
  // What comes out of a box may be worth one level more.
  const level = vipStages.findLastIndex((stage) => stage <= given.likes);
  expect(vip.vip_badge_level).toBe(level);
  streams.end(room);
  expect(await head()).toBe(given.catnip);

  // A post: its picture is bought, and a present stands below it.
  const picture = world.files.picture('/pictures/face/101.webp');
  const post = world.forum.publish(ann, { title: 'Tonight', picture, price: 30 });
  await ask(bob, `POST /api/articles/${post.id}/purchase`);
  const rose = { present_name: 'rose', message: 'For you' };
  const comment = await ask(bob, `POST /api/articles/${post.id}/comments`, rose);
  const { catnip: below } = await ask(cid, `GET /api/articles/${post.id}`);
  // The catnip of a post counts the present below it, but not the 30 paid for its picture.
  expect([comment.present.catnip, below]).toEqual([20, 20]);

  // The 30 for the picture is left out on purpose: levels and clan activity grow by gifts, and the
  // purchase joins only in `total`.
  const gifts = given.catnip + 20;
  const [bobs, anns] = await Promise.all(
    [bob, ann].map((one) => ask(one, 'GET /api/me/g_level_info')),
  );
  expect([bobs.current_stage, anns.current_stage]).toEqual([gifts, gifts]);
  // Levels begin at 1 and rise with each full 200: gifts of 2700 give 1 + 13 = 14.
  expect(bobs.g_level).toBe(1 + Math.floor(gifts / 200));
  const owls = await read(`clan/${clan.id}`);
  expect([owls.all_activity_amount, owls.week_activity_amount]).toEqual([gifts, gifts]);

  // A call: the coupon pays for two minutes, and two more have begun.
  const conversation = rooms.create('professional', [bob, ann], { host: ann });
  const coupon = coupons.give(bob, 2, clock.now() + DAY);
  const call = calls.place(conversation, bob, ann, { price: 50, coupon });
  calls.answer(call, ann);
  for (const one of [bob, ann]) calls.enter(call, one);
  clock.move(3 * MINUTE + 10 * SECOND);
  const { earning } = await ask(ann, `GET /api/room_histories/${call.id}/angel_earning`);
  // After 3 minutes and 10 seconds the fourth minute has begun. The coupon covers two of the four,
  // and the other two at 50 make 100.
  expect(earning).toBe(100);
  calls.end(call, bob, 'hangup');

  const total = gifts + 30 + earning;
  expect(await sums()).toEqual(all(total));

  clock.move(HOUR);
  // Only the hourly ranking forgets Ann. The same total must then be found one hour back, with
  // `hour_shift` 1.
  expect(await sums()).toEqual({ ...all(total), hour: 0 });
  const { users: lastHour } = await ask(cid, 'GET /HourlyRanking', { hour_shift: 1 });
  expect(lastHour.find(({ id }: Member) => id === ann.id)).toMatchObject({ catnip: total });

  // In the next month only the account is left, and what the level has added.
  const withBonus = async () =>
    (await ask(ann, 'GET /api/streamer_reports/catnip_summary'))
      .current_month_record_after_weight[0];
  // Each streamer level adds 5 percent of what was given in the room; the post and the call do not
  // count. At level 2, 3000 catnip would bring 300.
  const bonus = Math.round((given.catnip * streamer_level) / 20);
  // With a bonus of 0 the next checks would pass without showing that it is added.
  expect(bonus).toBeGreaterThan(0);
  expect(await withBonus()).toMatchObject({ total_catnips: total + bonus });
  clock.move(beginOf.month(clock.now(), 1) + DAY - clock.now());
  const later = { ...all(0), account: total + bonus, unpaid: total + bonus };
  expect(await sums()).toEqual(later);
  const next = await ask(bob, 'GET /api/me/vip_badge_info_v2');
  expect(next.meta).toMatchObject({
    vip_badge_level: level,
    current_stage: 0,
    level_threshold: vipStages[level],
  });
  // Bob gave no likes in this month, yet he kept his level through it. It falls only as the next
  // one begins, and by a single step. `bob` is the live record, so the change shows without a
  // request.
  clock.move(beginOf.month(clock.now(), 1) - clock.now());
  expect(bob.vip_badge_level).toBe(level - 1);
  live.close();
});
