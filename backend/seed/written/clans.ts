/*
 * Fills the world with clans from a fixed list: each entry can become a clan with a leader,
 * members, a level, a record of contributions and an evening of chat. People known by name are
 * seated first and free residents of the same language take the seats that are left, so both have
 * to be in the world beforehand. Joining comes before crediting and talking, because these two go
 * through the members of the clan's room. Clans are made in the order of the list, and each one
 * leaves fewer free residents to the next.
 */
import { DAY, HOUR } from '@/core/time/units';
import type { Clan } from '../../world/Clans';
import { clanLevels } from '../../world/clanRules';
import type { Member } from '../../world/Member';
import { beginOf } from '../../world/spans';
import type { World } from '../../world/World';
import { clanTalk } from './clanTalk';
import { languageOf } from './smallTalk';

interface Circle {
  /**
   * Also settles the language: languageOf is asked about this name, and free residents are chosen
   * by its answer.
   */
  name: string;
  description: string;
  /** What its picture shows. */
  picture: string;
  /** The word on its members' badges, and how good the badge is. */
  badge: [text: string, level: number];
  /**
   * Counts from 1, so in clanLevels the level itself is found at level - 1 and the one after it at
   * level.
   */
  level: number;
  /** How far it is on the way to the next level, from 0 to 1 and beyond. */
  progress: number;
  /**
   * Becomes the clan's coin as it stands; the contributions are worked out from level and progress
   * instead.
   */
  treasury: number;
  /** The leader comes first. */
  known: string[];
  /** With those who have joined since. */
  size: number;
}

const circles: Circle[] = [
  {
    name: 'Night Owls',
    description:
      'For everybody who is awake when the street lamps are.\nBe kind, bring snacks, and tell us what you see from your window.',
    picture: 'owl',
    badge: ['OWLS', 4],
    level: 4,
    progress: 0.4,
    treasury: 1860,
    known: ['Noah', 'Mia', 'Olivia', 'Theo', 'ゆい', 'Billie'],
    size: 18,
  },
  {
    name: 'Sunday Soup',
    description: 'One pot, many spoons. Recipes, leftovers and long stories.',
    picture: 'pot-of-food',
    badge: ['SOUP', 2],
    level: 2,
    progress: 0.7,
    treasury: 240,
    known: ['Grace', 'Daniel'],
    size: 11,
  },
  {
    name: 'Rain Radio',
    description: 'We send rain sounds, old records and good news. Every evening at ten.',
    picture: 'umbrella-with-rain-drops',
    badge: ['RAIN', 5],
    level: 5,
    progress: 0.2,
    treasury: 5200,
    known: [],
    size: 30,
  },
  {
    name: 'Paper Boats',
    description: 'A small clan that has just set sail. Everybody rows.',
    picture: 'sailboat',
    badge: ['BOATS', 1],
    level: 1,
    progress: 1.1,
    treasury: 160,
    known: ['Charlie'],
    size: 6,
  },
  {
    name: '慢慢走',
    description: '不趕路的人在這裡集合。\n週末一起散步、一起聊天。',
    picture: 'turtle',
    badge: ['慢慢走', 3],
    level: 3,
    progress: 1.05,
    treasury: 2100,
    known: ['阿哲', '小雨', '子晴', '冠廷', '佳穎'],
    size: 14,
  },
  {
    name: '深夜食堂',
    description: '今天想吃什麼？聊聊你的那一碗。',
    picture: 'steaming-bowl',
    badge: ['宵夜團', 2],
    level: 2,
    progress: 0.3,
    treasury: 320,
    known: ['思涵'],
    size: 12,
  },
  {
    name: '貓奴集合',
    description: '每天一張貓，煩惱都不見。',
    picture: 'cat-face',
    badge: ['喵喵喵', 1],
    level: 1,
    progress: 0.5,
    treasury: 40,
    known: [],
    size: 8,
  },
  {
    name: '별보는 사람들',
    description: '도시에서도 별 하나쯤은 보이니까요.',
    picture: 'milky-way',
    badge: ['별지기', 2],
    level: 2,
    progress: 0.6,
    treasury: 380,
    known: ['하준', '도윤', '지우', '민서'],
    size: 4,
  },
  {
    name: '終電のあと',
    description: '帰れなくなった夜に、ゆっくり話す場所。',
    picture: 'bullet-train',
    badge: ['夜ふかし', 1],
    level: 1,
    progress: 0.8,
    treasury: 90,
    known: ['蓮', '美咲', 'さくら', '翔太'],
    size: 4,
  },
];

const TALKS_HOURS = 6;
const GIFTS = [5, 10, 50] as const;

/** The first have done the most, and a sixth of it this week. */
function credit({ book, clock }: World, clan: Clan, total: number): void {
  const { members } = clan.room;
  // The sum of 1 to n, since the last place weighs 1 and the first weighs n. Four members make 10
  // shares, and a total of 100 is split into 40, 30, 20 and 10.
  const shares = (members.length * (members.length + 1)) / 2;
  // A day before this week begins, so that the older part does not count towards the current week.
  const lastWeek = beginOf.week(clock.now()) - DAY;
  for (const [place, from] of members.entries()) {
    const all = Math.ceil((total * (members.length - place)) / shares);
    // Of a share of 40, 7 belong to this week and 33 to the earlier entry. Subtracting, rather
    // than rounding twice, keeps the two entries equal to the whole share.
    const week = Math.round(all / 6);
    book.write({ work: 'clan', from, catnip: all - week, at: lastWeek });
    book.write({ work: 'clan', from, catnip: week });
  }
}

function talk({ rooms, clock }: World, { room, president }: Clan): void {
  const { lines } = clanTalk(president.favor_languages[0]);
  // Six lines are an hour apart, seven about 51 minutes: the evening stays equally long in each
  // language.
  const pause = (TALKS_HOURS * HOUR) / lines.length;
  for (const [turn, message] of lines.entries()) {
    // Members take turns and begin again when there are more lines than people; if the room is
    // empty, the president speaks.
    const from = room.members[turn % room.members.length] ?? president;
    // The first line is six hours old and the last is one pause old, which leaves room for a
    // donation a minute later without reaching into the future.
    const at = clock.now() - (lines.length - turn) * pause;
    rooms.write(room, from, 'message', { message, at });
    const activity_amount = GIFTS[turn % GIFTS.length];
    if (turn % 3 === 1) rooms.write(room, from, 'donation', { activity_amount, at: at + 60_000 });
  }
  for (const member of room.members) rooms.markRead(room, member);
}

/** Clans of all sizes and levels, to join or to look at. Charlie leads one, and two would like to come in. */
export function gatherClans(world: World): void {
  const { clans, files, members, residents } = world;
  // Names from the whole list, not just from the current entry, so that an early clan does not
  // take somebody whom a later one needs.
  const expected = new Set(circles.flatMap(({ known }) => known));
  // Searched anew at each call, because whoever joined a clan in the meantime must drop out.
  const free = (language?: number): Member[] =>
    [...residents].filter(
      (one) =>
        one.favor_languages[0] === language && !expected.has(one.name ?? '') && !clans.of(one),
    );

  for (const { name, description, picture, badge, level, ...circle } of circles) {
    // A name without a member simply disappears here, and of several members with the same name
    // the first is taken.
    const known = circle.known.flatMap(
      (one) => members.all.find((member) => member.name === one) ?? [],
    );
    const language = languageOf(name);
    // The first known person leads. Where none is known, as in Rain Radio, the first free resident
    // does; with neither, the entry is skipped.
    const [president, ...others] = [...known, ...free(language)];
    if (!president) continue;
    const image = files.picture(`/pictures/scene/${picture}.webp`);
    const clan = clans.create(president, { name, description, picture: image });
    // The leader already fills one place: for the 18 of Night Owls up to 17 others join, the known
    // ones before the residents. With too few residents the clan just stays smaller.
    for (const member of others.slice(0, circle.size - 1)) clans.join(clan, member);
    const [badgeText, badgeLevel] = badge;
    Object.assign(clan, { badgeText, badge: badgeLevel, level, coin: circle.treasury });
    // The total lies between the start of this level and that of the next: from 100 to 300, for
    // instance, a progress of 0.4 gives 180. Where no next level exists, next equals start and
    // progress adds nothing.
    const start = clanLevels[level - 1]?.activity ?? 0;
    const next = clanLevels[level]?.activity ?? start;
    credit(world, clan, start + (next - start) * circle.progress);
    talk(world, clan);
    if (president.name === 'Charlie')
      for (const one of free(language).slice(0, 2)) clan.applicants.add(one);
  }
}
