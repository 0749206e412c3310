/*
 * Hangs listeners on the world's events and lets residents react to them through timers on the
 * world's clock. A reaction is mostly chosen when the event comes, but whether the two may still
 * meet is checked again when the timer runs, since a block can fall in between. The words come
 * from `smallTalk`, by language, with a running number or an id to vary them. Both functions have
 * to be called before the events they are to catch.
 */
import { answerTo, languageOf, pick, smallTalk } from '../seed/written/smallTalk';
import type { Member } from '../world/Member';
import { mayMeet } from '../world/meeting';
import type { Room } from '../world/Rooms';
import type { World } from '../world/World';

const READING = 1500;
const TYPING_A_LETTER = 60;
const RINGING = 3000;
const THINKING = 4000;

/**
 * Lets the residents live: they answer messages and calls, like back, take friend requests and comment,
 * each after as long as a person would need.
 */
export function answerMembers(world: World): void {
  const { events, clock, rooms, calls, relations, residents } = world;

  // Both timers count from now, so a text of 20 letters is written after 1500 + 20 * 60 = 2700 ms,
  // 1200 ms after the room was marked as read.
  const say = (room: Room, resident: Member, message: string): void => {
    const isThere = () => room.members.every((member) => mayMeet(world, resident, member));
    clock.after(READING, () => {
      if (isThere()) rooms.markRead(room, resident);
    });
    clock.after(READING + message.length * TYPING_A_LETTER, () => {
      if (isThere()) rooms.write(room, resident, 'message', { message });
    });
  };

  events.on('entry', ({ room, entry }) => {
    // Without the first check residents would answer their own lines, and each answer would call
    // for the next.
    if (residents.has(entry.from) || room.kind === 'clan') return;
    const resident = room.members.find((member) => residents.has(member));
    if (!resident || relations.has('block', entry.from, resident)) return;
    if (entry.kind === 'like') relations.set('like', resident, entry.from);
    const { message, from, kind } = entry;
    // An entry without text tells no language, so the sender's first one is taken; language 1
    // stands in where there is no talk.
    const language = message ? languageOf(message) : from.languages[0];
    const talk = smallTalk[language ?? 1] ?? smallTalk[1];
    const turn = room.entries.length;
    if (!talk) return;
    if (message) say(room, resident, answerTo(message, talk, turn));
    else say(room, resident, pick(kind === 'like' ? talk.hello : talk.smiles, turn));
  });

  events.on('call', ({ call, to, step }) => {
    if (step !== 'has_call' || !residents.has(to)) return;
    clock.after(RINGING, () => calls.answer(call, to));
  });

  events.on('friendRequest', ({ request: { id, from, to } }) => {
    if (!residents.has(to)) return;
    clock.after(THINKING, () => {
      if (mayMeet(world, to, from)) world.friendRequests.answer(to, id, true);
    });
  });

  events.on('posted', ({ post }) => {
    const readers = [...residents].filter(
      (resident) => resident !== post.author && resident.languages.includes(post.language),
    );
    // Without readers this is a remainder by zero, NaN, which finds nobody, and the listener
    // returns below.
    const reader = readers[post.id % readers.length];
    const talk = smallTalk[post.language];
    if (!reader) return;
    const isThere = () => mayMeet(world, reader, post.author);
    clock.after(THINKING, () => {
      if (isThere()) world.forum.like(post, reader);
    });
    // Sixteen seconds after the post, twelve after the like.
    clock.after(THINKING * 4, () => {
      if (talk && isThere())
        world.forum.comment(post, reader, { message: pick(talk.answers, post.id) });
    });
  });
}

/** A newcomer is noticed: somebody who speaks the same language looks by and says hello. */
export function welcomeNewcomers(world: World): void {
  world.events.on('joined', ({ member }) => {
    // The first resident in the set who fits, so newcomers with the same language meet the same
    // neighbour.
    const neighbour = [...world.residents].find(({ languages }) =>
      languages.includes(member.favor_languages[0] ?? 1),
    );
    if (!neighbour) return;
    world.clock.after(20_000, () => world.relations.set('view', neighbour, member));
    world.clock.after(45_000, () => {
      // The newcomer may have blocked the neighbour since the look; then neither a friendship nor
      // a hello follows.
      if (!mayMeet(world, neighbour, member)) return;
      const talk = smallTalk[neighbour.languages[0] ?? 1] ?? smallTalk[1];
      const room = world.rooms.befriend(neighbour, member);
      if (talk) world.rooms.write(room, neighbour, 'message', { message: pick(talk.hello, 0) });
    });
  });
}
