import { clanTalk } from '../seed/written/clanTalk';
import { answerTo, languageOf, pick, smallTalk } from '../seed/written/smallTalk';
import type { Clan } from '../world/Clans';
import type { Member } from '../world/Member';
import type { World } from '../world/World';

const THINKING_MS = 4_000;
/** After so long the first resident finds a new clan, the next after twice as long. */
const FINDING_MS = 15_000;
const FINDERS = 2;
const PAUSE_MS = 30_000;
/** Members idle for so long count as away. */
const AWAY_MS = 180_000;
const GIFTS = [5, 10, 50] as const;

const talkIn = ({ president }: Clan) => clanTalk(president.favor_languages[0]);

/** Residents answer those who speak in their clan, thank those who give, let others in, and ask to join new clans. */
export function answerInClans(world: World): void {
  const { clans, clock, events, residents, rooms } = world;
  const say = (clan: Clan, from: Member, message: string) => {
    if (clans.of(from) === clan) rooms.write(clan.room, from, 'message', { message });
  };

  events.on('entry', ({ room, entry }) => {
    const clan = room.kind === 'clan' && clans.all.find((one) => one.room === room);
    if (!clan || residents.has(entry.from)) return;
    const turn = room.entries.length;
    const others = room.members.filter((member) => residents.has(member));
    const other = others[turn % others.length];
    const { message } = entry;
    const talk = smallTalk[languageOf(message ?? '')];
    const answer =
      entry.kind === 'message' && message && talk
        ? answerTo(message, talk, turn)
        : pick(talkIn(clan).thanks, turn).replace('{0}', entry.from.name ?? '');
    if (other) clock.after(THINKING_MS, () => say(clan, other, answer));
  });

  events.on('applied', ({ clan, member }) => {
    if (!residents.has(clan.president)) return;
    clock.after(THINKING_MS, () => {
      if (!clan.applicants.has(member)) return;
      clans.accept(clan, member);
      say(clan, clan.president, talkIn(clan).welcome.replace('{0}', member.name ?? ''));
    });
  });

  events.on('clanFounded', ({ clan }) => {
    const [language] = clan.president.favor_languages;
    for (let turn = 1; turn <= FINDERS; turn += 1) {
      clock.after(FINDING_MS * turn, () => {
        const finder = [...residents].find(
          (one) =>
            one.favor_languages[0] === language && !clans.of(one) && !clan.applicants.has(one),
        );
        if (finder) clans.apply(clan, finder);
      });
    }
  });
}

/** While a member is about, the others in the clan talk and give by themselves. */
export function startClanEvenings({ clans, clock, lastActive, residents, rooms }: World): void {
  const isHere = (member: Member) =>
    !residents.has(member) && clock.now() - lastActive(member) < AWAY_MS;
  let turn = 0;
  const go = () => {
    clock.after(PAUSE_MS, go);
    turn += 1;
    for (const clan of clans.all.filter(({ room }) => room.members.some(isHere))) {
      const others = clan.room.members.filter((member) => residents.has(member));
      const other = others[(turn * 5) % others.length];
      if (!other) continue;
      const gift = GIFTS[(turn / 3) % GIFTS.length];
      if (!gift) {
        rooms.write(clan.room, other, 'message', { message: pick(talkIn(clan).lines, turn) });
        continue;
      }
      // Their cans stay as many as they were: somebody may be signed in as this resident.
      other.coin += gift;
      clans.donate(clan, other, gift);
    }
  };
  clock.after(PAUSE_MS, go);
}
