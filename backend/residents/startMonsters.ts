import { MINUTE, SECOND } from '@/core/time/units';
import { attacks, type Monster } from '../world/Monsters';
import type { World } from '../world/World';

const FIRST_MS = 1 * MINUTE;
const PAUSE_MS = 10 * MINUTE;
const RUMOUR_SECONDS = 30;
/** One in so many hits by residents is a bomb. */
const BOMBS = 12;

/** Now and then a monster comes to every live room, and residents fight it with whoever is there. */
export function startMonsters(world: World): void {
  const { clock, monsters, residents, streams } = world;

  const fight = (monster: Monster) => {
    const rooms = streams.onAir.filter(({ host }) => host.favor_languages[0] === monster.language);
    let turn = 0;
    const strike = () => {
      turn += 1;
      const hunters = [...residents].filter((one) => one.languages.includes(monster.language));
      const by = hunters[(turn * 3) % hunters.length];
      const room = rooms[turn % rooms.length];
      if (!by || !room || !monsters.isHere(monster)) return;
      const attack = turn % BOMBS === 0 ? 'high_attack' : 'low_attack';
      // Their cans stay as many as they were: somebody may be signed in as this resident.
      by.coin += attacks[attack];
      monsters.attack(monster, { by, room, attack });
      clock.after(SECOND + (turn % 3) * 400, strike);
    };
    clock.after(monster.startsAt - clock.now() + 8 * SECOND, strike);
  };

  const send = () => {
    const languages = new Set(streams.onAir.map(({ host }) => host.favor_languages[0] ?? 1));
    for (const language of languages) fight(monsters.send(language, { wait: RUMOUR_SECONDS }));
    clock.after(PAUSE_MS, send);
  };
  clock.after(FIRST_MS, send);
}
