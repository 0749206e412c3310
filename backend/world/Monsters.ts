import { SECOND } from '@/core/time/units';
import type { Clock } from './Clock';
import type { Member } from './Member';
import { Refusal } from './Refusal';
import { notThere, unreadable } from './refusals';
import type { Stream } from './Streams';
import type { Wallet } from './Wallet';
import type { WorldEmitter } from './WorldEvents';

/** The ways to attack monsters by their prices. Each can takes one point of health. */
export const attacks = { low_attack: 10, high_attack: 100 } as const;
export type Attack = keyof typeof attacks;
/** The emoji by which each of them is known. */
export const attackSigns = { low_attack: 'water-pistol', high_attack: 'bomb' } as const;

interface Chest {
  readonly startsAt: number;
  readonly endsAt: number;
  /** Who has opened it, and whether there was still something inside. */
  readonly opened: Map<Member, boolean>;
}

/** Something that comes to all live rooms of a language for a while. */
export interface Monster {
  readonly id: number;
  readonly language: number;
  readonly health: number;
  readonly startsAt: number;
  endsAt: number;
  /** Its health that is left. */
  hp: number;
  /** Cans by who has given them, and by where. */
  readonly hunters: Map<Member, number>;
  readonly rooms: Map<Stream, number>;
  chest?: Chest;
}

export interface Hit {
  readonly by: Member;
  readonly room: Stream;
  readonly attack: Attack;
}

const HEALTH = 2_000;
const STAY_SECONDS = 180;
const CHEST_SECONDS = 60;
const REWARDS = 10;
const PEARLS = 10;

const add = <K>(to: Map<K, number>, key: K, cans: number) => to.set(key, (to.get(key) ?? 0) + cans);

export class Monsters {
  readonly all: Monster[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
    private readonly nextId: () => number,
    private readonly wallet: Wallet,
  ) {}

  /** One comes to the rooms of a language, after so many seconds; the one before makes way. */
  send(language: number, { health = HEALTH, seconds = STAY_SECONDS, wait = 0 } = {}): Monster {
    const startsAt = this.clock.now() + wait * SECOND;
    for (const other of this.all)
      if (other.language === language) other.endsAt = Math.min(other.endsAt, startsAt);
    const monster: Monster = {
      id: this.nextId(),
      language,
      health,
      hp: health,
      startsAt,
      endsAt: startsAt + seconds * SECOND,
      hunters: new Map(),
      rooms: new Map(),
    };
    this.all.push(monster);
    this.events.emit('monster', { monster });
    return monster;
  }

  withId(id: unknown): Monster {
    const monster = this.all.find((one) => one.id === Number(id));
    if (!monster) throw notThere();
    return monster;
  }

  isHere = ({ hp, startsAt, endsAt }: Monster): boolean =>
    hp > 0 && startsAt <= this.clock.now() && this.clock.now() < endsAt;

  /** Something to grab is waiting in the rooms of a language. */
  hasChest = (language?: number): boolean =>
    this.all.some(
      (one) => one.language === language && this.clock.now() < (one.chest?.endsAt ?? 0),
    );

  /** Tells the cans that it has cost. */
  attack(monster: Monster, hit: Hit): number {
    const { by, room, attack } = hit;
    const cans = attacks[attack];
    if (!cans) throw unreadable();
    if (!this.isHere(monster))
      throw new Refusal({
        en: 'The monster has gone.',
        zh: '怪獸已經離開了。',
        ko: '몬스터가 이미 떠났어요.',
      });
    this.wallet.pay(by, cans);
    add(monster.hunters, by, cans);
    add(monster.rooms, room, cans);
    this.hurt(monster, monster.hp - cans, hit);
    return cans;
  }

  /** Sets what is left of its health. When nothing is, it leaves a chest. */
  hurt(monster: Monster, hp: number, hit?: Hit): void {
    monster.hp = hp;
    if (hp <= 0) {
      const startsAt = this.clock.now() + CHEST_SECONDS * SECOND;
      monster.chest ??= { startsAt, endsAt: startsAt + CHEST_SECONDS * SECOND, opened: new Map() };
    }
    this.events.emit('monster', { monster, hit });
  }

  /** Tells the pearls that were inside. A repeat answers the same, and gives nothing more. */
  open({ chest }: Monster, member: Member): number {
    const now = this.clock.now();
    if (!chest || now < chest.startsAt || now >= chest.endsAt)
      throw new Refusal({
        en: 'This chest is closed.',
        zh: '寶箱已經關上了。',
        ko: '보물 상자가 닫혔어요.',
      });
    if (!chest.opened.has(member)) {
      const hasWon = [...chest.opened.values()].filter(Boolean).length < REWARDS;
      chest.opened.set(member, hasWon);
      if (hasWon) member.pearl += PEARLS;
    }
    return chest.opened.get(member) ? PEARLS : 0;
  }
}
