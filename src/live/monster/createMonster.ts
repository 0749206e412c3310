/*
 * Joins the service's events, the room's clock and the state of the fight into the room's monster
 * part. Lists and health from the bus are only stored, and a state machine then looks at them to
 * decide which monster is here and how it fares. Its effects load the weapons, drop waiting bombs
 * and start the spoils. Views read the returned parts and act through `attack` and `grab`.
 */
import { getRadioGiftTabsSpecifyStreamers } from '@/core/config/gifts';
import { createMachine } from '@/core/effects';
import { session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { ModelMapper } from '@/models/ModelMapper';
import { localFiles } from '../files/localFiles';
import type { LiveRoom } from '../room/Room';
import { createTurns } from '../state/createTurns';
import { createAttack } from './state/createAttack';
import { createSpoils } from './state/createSpoils';
import { type Around, isAlive, type Life, type LifeEffects, look, nobody } from './state/life';
import { RadioMonster } from './state/RadioMonster';

/**
 * Adds the part to the room's type, so `useRoom().monster` is typed without the room importing
 * this module.
 */
declare module '../room/Room' {
  interface RoomParts {
    monster: ReturnType<typeof createMonster>;
  }
}

const HP_MS = 1_000;
/** A bomb's animation, and the pause after it. */
const BOMB_MS = 3_000;

/** The monster that visits all rooms of a region: its life, its attackers and its spoils. */
export function createMonster(room: LiveRoom) {
  let monsters: readonly RadioMonster[] = [];
  let health: Around['health'] = {};
  const bombs = createTurns<true>(room, () => BOMB_MS);
  const attack = createAttack(room);
  const spoils = createSpoils(room);
  /** Some hosts never get a monster. */
  const isSpared = () => getRadioGiftTabsSpecifyStreamers().some(room.isHostedBy);

  const life = createMachine<Life, Around, { look: [] }, LifeEffects>({
    initial: nobody,
    step: (now, around, ..._) => look(now, around),
    // Gathered afresh for the machine, so `look` gets all it needs from outside as plain values. A
    // spared host gets an empty list here, while the stored one stays untouched.
    around: () => ({
      monsters: isSpared() ? [] : monsters,
      health,
      regionId: room.about.get().regionId,
      now: serviceNow(),
      isBombPlaying: Boolean(bombs.get()),
    }),
    run: () => ({
      arrive({ fullHpImage, hurtImage, lowHpImage, deathImage, timesUpImage }) {
        // The spoils of the monster before are dropped first, so they can't be mixed with those of
        // the new one.
        spoils.forget();
        attack.load(room.about.get().regionId);
        const pictures = [fullHpImage, hurtImage, lowHpImage, deathImage, timesUpImage];
        // Pictures missing from the record are left out: `flatMap` turns an undefined address into
        // no entry.
        localFiles.prepare(pictures.flatMap((url) => url ?? []));
      },
      end: bombs.dismissWaiting,
      fall: spoils.fall,
    }),
  });

  room.hear({
    RadioRoomRadioMonsterData(all) {
      // An entry without a version counts as 0. With a session version of 2, entries of 0 to 2
      // stay and one of 3 is left out.
      monsters = ModelMapper(Object.values(all), RadioMonster).filter(
        ({ version = 0 }) => version <= session.monsterVersion,
      );
    },
    RadioRoomRadioMonsterCurrentHp: room.throttled<Around['health']>(HP_MS, (all) => {
      health = all;
      life.happen('look');
    }),
  });
  room.messages.count('monster_high_attack_marquee', () => {
    // Checked when the message comes, so a bomb for a dead or absent monster never joins the
    // queue.
    if (isAlive(life.get())) bombs.add(true);
  });
  room.everySecond(() => {
    // Looks first, so the spoils below are given the monster of this second and not of the last
    // one. The regular look also notices start and end times, for which no event comes.
    life.happen('look');
    if (!isSpared()) spoils.look(life.get().monster);
  });

  return {
    life,
    // Compares with the `nobody` object itself, so a dying or leaving monster still counts as
    // here.
    useIsHere: () => life.usePart((now) => now !== nobody),
    bombs,
    attack,
    chest: spoils.chest,
    grab: spoils.grab,
  };
}
