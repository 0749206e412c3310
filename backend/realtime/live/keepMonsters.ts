/*
 * Carries the world's monsters into the live database and tells their story in the rooms. The
 * 'monster' event drives it all: it writes the current health, schedules the announcements and
 * refreshes the list the first time a monster is heard of, and sends the closing messages once its
 * health is gone. The rooms are looked up anew for each message, so one that opened in the
 * meantime hears the rest.
 */
import { SECOND } from '@/core/time/units';
import type { ServiceMessage } from '@/realtime/liveMessages';
import { monsterWords } from '../../seed/monsterWords';
import { type Attack, attackSigns, attacks, type Hit, type Monster } from '../../world/Monsters';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { announceIn, nodeOf } from './rooms';

/** How early a monster is announced. */
const RUMOUR_MS = 30 * SECOND;
/** How long after its end a monster stays listed. */
const LISTED_MS = 60 * SECOND;
const languages = [1, 2, 3, 6, 10, 19, 26];

/** The host whose room a press on the line opens, and who is named in it. */
const about = ({ by, room }: Hit) => ({ user: { id: room.host.id }, named: [by.id] });

/** Brings monsters to the live rooms of their language, and tells there what becomes of them. */
export function keepMonsters({ clock, events, files, monsters, streams }: World, live: Database) {
  const picture = (name: string) => files.address(`/monster/${name}.json`);

  // Written once at the start, as one flat list with an entry for each pair of language and
  // attack.
  live.set(
    'radio_monster_attack',
    languages.flatMap((language) =>
      (Object.keys(attacks) as Attack[]).map((type) => ({
        type,
        coin: attacks[type],
        filter_languages: language,
        state: 'release',
        version: 1,
        name: monsterWords(language)[type],
        icon: files.address(`/pictures/emoji/${attackSigns[type]}.webp`),
        image: picture('bomb'),
      })),
    ),
  );

  const list = () => {
    // At exactly endsAt + LISTED_MS a monster no longer passes, so the timer that arrive sets for
    // that moment drops it. One that ends at second 100 is listed until just before second 160.
    const listed = monsters.all.filter(({ endsAt }) => clock.now() < endsAt + LISTED_MS);
    // The health here is that of the moment of listing. Later hits change only
    // radio_monster_currentHp.
    const entries = listed.map(({ id, language, health, hp, startsAt, endsAt }) => ({
      banner_id: id,
      filter_languages: language,
      max_hp: health,
      current_hp: hp,
      version: 1,
      start_time: clock.text(startsAt),
      end_time: clock.text(endsAt),
      full_hp_image: picture('healthy'),
      hurt_image: picture('hurt'),
      low_hp_image: picture('weak'),
      death_image: picture('fallen'),
      times_up_image: picture('cheeky'),
    }));
    live.set('radio_monster', entries);
  };

  // Only the first of a host's favourite languages counts.
  const roomsOf = ({ language }: Monster) =>
    streams.onAir.filter(({ host }) => host.favor_languages[0] === language);

  const say = (monster: Monster, type: ServiceMessage, message: object) => {
    for (const room of roomsOf(monster)) announceIn(live, room, { type, ...message });
  };

  const arrive = (monster: Monster) => {
    const { prepare, start } = monsterWords(monster.language);
    const { startsAt, endsAt } = monster;
    // A moment already past gives 0, so a monster first heard of after its start is still
    // announced.
    const in_ = (time: number) => Math.max(0, time - clock.now());
    // A monster that has already started gets no rumour. One that starts in 10 seconds gets it
    // without delay, since 10 - 30 is cut to 0.
    if (startsAt > clock.now())
      clock.after(in_(startsAt - RUMOUR_MS), () =>
        say(monster, 'monster_notification_prepare', { text: prepare }),
      );
    clock.after(in_(startsAt), () => say(monster, 'monster_notification_start', { text: start }));
    clock.after(in_(endsAt + LISTED_MS), list);
    list();
  };

  const report = (monster: Monster) => {
    const { language, hunters, rooms } = monster;
    const words = monsterWords(language);
    // Sorted by amount, highest first. Of nine hunters, the first three go into the ranking, the
    // next five into the helpers, and the ninth is not named.
    const names = [...hunters]
      .sort(([, a], [, b]) => b - a)
      .map(([{ id, name }]) => ({ id, name }));
    // Undefined when no room took part; the report then has an empty name and no id.
    const [best] = [...rooms].sort(([, a], [, b]) => b - a);
    say(monster, 'monster_report', {
      title: words.report,
      ranking_title: words.hunters,
      ranking: names.slice(0, 3),
      contribute_title: words.helpers,
      contribute: names.slice(3, 8),
      contribute_streamer_room_title: words.room,
      top_streamer_room: { id: best?.[0].host.id, name: best?.[0].host.name ?? '' },
      url: files.address('/Web/event/monster/'),
    });
  };

  const fall = (monster: Monster, hit?: Hit) => {
    const { language, chest, id } = monster;
    if (hit) {
      const message = monsterWords(language).lastHit(hit.by.name ?? '');
      say(monster, 'monster_last_hit_marquee', { message, ...about(hit) });
    }
    report(monster);
    // Without a chest the story ends with the report.
    if (!chest) return;
    const record = { start_at: clock.text(chest.startsAt), end_at: clock.text(chest.endsAt) };
    for (const room of roomsOf(monster)) live.set(`${nodeOf(room)}/monster_chest/${id}`, record);
  };

  const known = new Set<Monster>();
  const fallen = new Set<Monster>();
  events.on('monster', ({ monster, hit }) => {
    // Everybody sees the bomb before they hear what it has done.
    if (hit?.attack === 'high_attack') {
      const message = monsterWords(monster.language).bomb(hit.by.name ?? '');
      say(monster, 'monster_high_attack_marquee', { message, ...about(hit) });
    }
    live.set(`radio_monster_currentHp/${monster.id}`, monster.hp);
    // Comes before the check for a fall, so that a monster whose first event already finds it
    // beaten is listed, too.
    if (!known.has(monster)) arrive(monster);
    known.add(monster);
    // Further events of a beaten monster would otherwise repeat the report and the chest.
    if (monster.hp > 0 || fallen.has(monster)) return;
    fallen.add(monster);
    fall(monster, hit);
  });
}
