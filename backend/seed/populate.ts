/*
 * Fills a world in an order that carries meaning: first the written people, then the accounts,
 * then the posts, presents and matches that refer to them. Several steps pick members by their
 * place in world.members.all and take the first people.length of them for the written people.
 * Figures come from indices and remainders instead of chance, and times are counted back from one
 * reading of the clock.
 */
import { createHmac, randomBytes } from 'node:crypto';
import { DAY, HOUR, MINUTE } from '@/core/time/units';
import type { Member } from '../world/Member';
import { presentNamed } from '../world/presents';
import type { World } from '../world/World';
import { gatherAdmirers } from './admirers';
import { flags } from './flags';
import { appointKnights } from './knights';
import { rememberLikes } from './levels';
import { playGames } from './playGames';
import { rememberSupport } from './support';
import { rememberWork } from './work';
import { accounts, PASSWORD } from './written/accounts';
import { fillForum } from './written/chatter';
import { gatherClans } from './written/clans';
import { gatherCrowds } from './written/crowds';
import { gatherPassersby } from './written/passersby';
import { people } from './written/people';
import { megaphones, posts } from './written/posts';
import { fillProfiles } from './written/profiles';
import { friendsWords } from './written/smallTalk';

/** The figures of an experienced host. */
const known = { followers: 320, max_concurrent_user: 64, streamer_likes: 21_300 };

/**
 * Puts everybody and everything in place. The same world comes out each time, and with the same secret everybody in
 * it has the same token, so that a restart signs nobody out.
 */
export function populate(world: World, secret: string | Buffer = randomBytes(32)): void {
  // The default secret is random on each call, so only a caller who passes the same one again gets
  // the same tokens.
  const tokenOf = (name: string) => createHmac('sha256', secret).update(name).digest('hex');
  Object.assign(world.flags, flags);
  const now = world.clock.now();
  const named = new Map<string, Member>();
  // Knows the written people only, not the accounts. An unknown name throws, so a misspelt author
  // stops the seeding.
  const find = (name: string): Member => {
    const member = named.get(name);
    if (!member) throw new Error(`Nobody here is called ${name}`);
    return member;
  };

  people.forEach((person, i) => {
    const [lat, lon] = person.place;
    // Levels stay between 2 and 31, and birthdays on 10 to 29 December, which needs no leading
    // zero. One more year is subtracted because that birthday is still ahead for most of the year:
    // in 2027 somebody of 30 is born in December 1996. Interest ids stay distinct up to five per
    // person.
    const member = world.members.add({
      token: tokenOf(person.name),
      name: person.name,
      gender: !person.woman,
      birthday: `${new Date(now).getUTCFullYear() - person.age - 1}-12-${10 + (i % 20)}`,
      country: person.country,
      created_at: world.clock.text(now - (40 - i) * 9 * DAY),
      languages: person.languages,
      favor_languages: person.languages.slice(0, 1),
      lat,
      lon,
      intro: person.intro,
      interests: person.interests.map((title, index) => ({ id: 100 + i * 5 + index, title })),
      voice_type: person.voice,
      target_label: person.goal,
      is_angel: person.host !== undefined,
      angel_price_per_min: person.host ?? 0,
      angel_video_price_per_min: (person.host ?? 0) * 2,
      allow_video_call: (person.host ?? 0) > 10,
      is_streamer: person.live !== undefined,
      is_royal_room: person.royal,
      earlier_streams: person.live ? known : undefined,
      is_star_like_free: person.resident,
      g_level: 2 + ((i * 7) % 30),
      vip_badge_level: i % 4 === 0 ? (i % 7) + 1 : 0,
      coin: 1200 + ((i * 730) % 3800),
      membership: { is_premium: i % 5 === 1, is_star_premium: i % 5 === 3 },
    });
    // The path holds the member's id, which is there only once the member has been added.
    const face = world.files.picture(`/pictures/face/${member.id}.webp`);
    Object.assign(member, { picture: face, profile_picture: face });
    named.set(person.name, member);
    // Residents are here now; the others were last seen ever longer ago, the third person 79
    // minutes.
    world.see(member, person.resident ? now : now - (i * 37 + 5) * MINUTE);
    if (person.resident) world.residents.add(member);
    if (person.live) world.streams.open(member, person.live);
  });

  fillProfiles(world, find);

  // Registered after the people, so that the first places in members.all stay theirs; welcome
  // starts right behind them.
  for (const { email, fields } of accounts) {
    const member = world.accounts.register(email, PASSWORD, { ...fields, token: tokenOf(email) });
    // Nobody answers there until somebody signs in.
    world.see(member, now - DAY);
  }
  gatherCrowds(world);

  for (const { author, hours, title, tags, language, ...post } of posts) {
    const at = now - hours * HOUR;
    const writer = find(author);
    const { picture, voice, comments = [], likes = 0, links = [] } = post;
    const published = world.forum.publish(
      writer,
      {
        title,
        language,
        tag_names: tags,
        price: post.price ?? 0,
        category: post.isSensitive ? 1 : 0,
        picture: picture ? world.files.picture(`/pictures/scene/${picture}.webp`) : undefined,
        voice: voice ? world.files.hum(writer, voice) : undefined,
        article_links: links,
      },
      at,
    );
    // Answers follow nine minutes apart, the third one 27 minutes after the post. A gift goes into
    // the comment and also into the book, with the writer as receiver.
    comments.forEach(([name, message, gift], i) => {
      const present = gift ? presentNamed(gift) : undefined;
      const answeredAt = at + (i + 1) * 9 * MINUTE;
      world.forum.comment(published, find(name), { message, present }, answeredAt);
      const details = { from: find(name), to: writer, post: published, at: answeredAt };
      if (present) world.book.give(present, { work: 'post', ...details });
      published.likers.set(find(name), published.at);
    });
    // Everybody has their own taste.
    const start = published.id % people.length;
    // Steps of seven spread the likers: from 3 to 10, 17 and so on, wrapping at the end. The
    // figure is an upper limit, as the writer is left out.
    for (let i = 0; i < likes; i++) {
      const liker = world.members.all[(start + i * 7) % people.length];
      if (liker && liker !== writer) published.likers.set(liker, published.at);
    }
  }

  for (const [author, language, text] of megaphones) {
    world.forum.shout(find(author), text, language, now - HOUR);
  }

  // Listeners, followers and presents of the evenings before.
  const audience = world.members.all.slice(16, 40);
  // About a third of the audience listens, half follows and a fifth gives. The first member gives
  // the first host 20 catnip five hours ago, the sixth 105 thirty hours ago.
  world.streams.onAir.forEach((stream, i) => {
    audience.forEach((member, j) => {
      if ((i + j) % 3 === 0) world.streams.join(stream, member);
      if ((i + j) % 2 === 0) world.relations.set('follow', member, stream.host);
      if ((i + j) % 5 === 0) {
        const present = { to: stream.host, from: member, catnip: 20 + ((i * 31 + j * 17) % 200) };
        world.book.write({ work: 'stream', ...present, at: now - (j + 1) * 5 * HOUR });
      }
    });
    world.book.write({ work: 'stream', to: stream.host, stream, likes: 120 + i * 45 });
    // They have been on air before, in this hour and in the last one.
    world.streams.remember(stream.host, now - 2 * HOUR, now);
    // Some of them every evening, for weeks.
    for (let day = 1; day <= 14 * (i % 3); day += 1)
      world.streams.remember(stream.host, now - day * DAY, now - day * DAY + HOUR);
    // Two neighbours in the audience give, one now and one an hour ago, so that both hours have
    // figures: 77 and 129 catnip for the second stream.
    for (const [turn, at] of [now, now - HOUR].entries()) {
      const present = { from: audience[i + turn], catnip: 40 + ((i * 37 + turn * 52) % 90) };
      world.book.write({ work: 'stream', to: stream.host, ...present, at });
    }
  });

  rememberSupport(world);
  playGames(world);
  appointKnights(world);
  // Greets whoever is in members.all by now; a member added by a later step gets no friends here.
  welcome(world, now);
  gatherPassersby(world, tokenOf);
  gatherAdmirers(world);
  gatherClans(world);
  fillForum(world);
  rememberLikes(world);
  rememberWork(world);
}

/** People from here on know none of the accounts. */
const STRANGERS = 24;

/**
 * Two friends, a few visitors and some matches to decide on, for the accounts that begin with a profile;
 * a host has missed a call.
 */
function welcome(world: World, now: number): void {
  // Relies on the first four written people being these friends; with fewer than four members
  // nothing happens.
  const [mia, theo, rain, zhe] = world.members.all;
  if (!mia || !theo || !rain || !zhe) return;
  for (const member of world.members.all.slice(people.length)) {
    if (!member.name) continue;
    const chinese = member.languages[0] === 2;
    const friends = chinese ? [rain, zhe] : [mia, theo];
    const hello = chinese ? friendsWords.zh : friendsWords.en;
    // Both sides of these matches have said yes, while the matches with strangers below get no
    // decision and wait for one.
    friends.forEach((friend, i) => {
      const room = world.rooms.befriend(friend, member);
      world.rooms.write(room, friend, 'message', { message: hello[i], at: now - (i + 1) * HOUR });
      world.relations.set('view', friend, member);
      const match = world.mates.create(friend, member, now - (3 - i) * DAY);
      for (const one of match.members) match.decisions.set(one, true);
    });
    for (const [i, stranger] of world.members.all.slice(STRANGERS, STRANGERS + 3).entries())
      world.mates.create(stranger, member, now - (3 - i) * 7 * HOUR);
    if (member.is_angel) {
      const room = world.rooms.create('professional', [zhe, member], { host: member });
      const price = member.angel_price_per_min;
      // The caller ends the call as soon as it is placed, so nobody answers in between.
      world.calls.end(world.calls.place(room, zhe, member, { price }), zhe, 'stop');
    }
  }
}
