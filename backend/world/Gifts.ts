import { oneOf } from '@/core/oneOf';
import type { Days } from './Days';
import type { Member } from './Member';
import { type Present, presentNamed, presents } from './presents';
import { Refusal } from './Refusal';
import { notThere, unreadable } from './refusals';
import type { WorldEmitter } from './WorldEvents';

const FREE_A_DAY = 2;
const OWN_PIECES = 3;

interface Shelf {
  /** The day for which `free` counts. */
  day: number;
  free: number;
  own: Map<string, number>;
  /** How often each gift that grows was given. */
  given: Map<string, number>;
}

/** The gift that a member really gives, and its price. */
interface Choice {
  present: Present;
  price: number;
  /** Called after the payment. */
  take: () => void;
}

const growing = presents.filter(({ category }) => category === 'upgrade');
const limited = presents.filter(({ pieces }) => pieces);

const drawnFrom = (contents: Readonly<Record<string, number>>): string | undefined =>
  oneOf(Object.entries(contents).flatMap(([name, often]) => Array<string>(often).fill(name)));

/** Gifts that are not simply bought: the day's free one, the member's own ones, and gifts that grow. */
export class Gifts {
  private readonly shelves = new WeakMap<Member, Shelf>();
  /** Of some gifts there are only so many. */
  readonly remaining = new Map(limited.map(({ name, pieces = 0 }) => [name, pieces]));

  constructor(
    private readonly days: Days,
    private readonly events: WorldEmitter,
  ) {}

  private shelf(member: Member): Shelf {
    const day = this.days.today(member).name;
    const shelf = this.shelves.get(member) ?? {
      day,
      free: FREE_A_DAY,
      given: new Map(),
      own: new Map([['own_portrait', OWN_PIECES]]),
    };
    if (shelf.day !== day) Object.assign(shelf, { day, free: FREE_A_DAY });
    this.shelves.set(member, shelf);
    return shelf;
  }

  freeOf = (member: Member): number => this.shelf(member).free;
  ownOf = (member: Member) => [...this.shelf(member).own].filter(([, amount]) => amount > 0);

  /** All steps of the gift that grows, with the one at which the member is. */
  growthOf(member: Member) {
    const { given } = this.shelf(member);
    const steps = growing.map(({ name, threshold = 0 }) => {
      const already_give = Math.min(given.get(name) ?? 0, threshold);
      return { name, category: 'upgrade', already_give, threshold };
    });
    const next = steps.findIndex(({ already_give, threshold }) => already_give < threshold);
    const current = next < 0 ? steps.length - 1 : next;
    return steps.map((step, level) => ({ ...step, level, is_current_level: level === current }));
  }

  /** Prices are those of the service's own list, whatever a device says. */
  choose(member: Member, receiver: Member, name: string): Choice {
    // Hosts are paid for their gifts.
    if (receiver === member) throw unreadable();
    const present = presentNamed(name);
    if (!present || present.category === 'pearl') throw notThere();
    const { category, coin, contents = {} } = present;
    const nothing = () => {};
    if (category === 'free')
      return this.fromShelf(present, this.shelf(member).free, () => {
        this.shelf(member).free -= 1;
      });
    if (category === 'my_presents') {
      const { own } = this.shelf(member);
      const remaining = own.get(name) ?? 0;
      return this.fromShelf(present, remaining, () => void own.set(name, remaining - 1));
    }
    if (category === 'upgrade') return this.grown(member, present);
    if (present.pieces) {
      const remaining = this.remaining.get(name) ?? 0;
      if (remaining <= 0)
        throw new Refusal({
          en: 'This gift is sold out.',
          zh: '這個禮物已經送完了。',
          ko: '이 선물은 모두 나갔어요.',
        });
      const take = () => {
        this.remaining.set(name, remaining - 1);
        this.events.emit('limitedGift', { by: member, present, remaining: remaining - 1 });
      };
      return { present, price: coin, take };
    }
    const drawn = presentNamed(drawnFrom(contents) ?? '');
    return { present: drawn ?? present, price: coin, take: nothing };
  }

  private fromShelf(present: Present, remaining: number, take: () => void): Choice {
    if (remaining <= 0)
      throw new Refusal({
        en: 'You have none of these left.',
        zh: '這個禮物已經用完了。',
        ko: '남은 선물이 없어요.',
      });
    return { present, price: 0, take };
  }

  /** The gift at the step that the member has reached, whatever the device says. */
  private grown(member: Member, asked: Present): Choice {
    const current = this.growthOf(member).find(({ is_current_level }) => is_current_level);
    const present = presentNamed(current?.name ?? '') ?? asked;
    const take = () => {
      const { given } = this.shelf(member);
      given.set(present.name, (given.get(present.name) ?? 0) + 1);
      this.events.emit('grown', { member });
    };
    return { present, price: present.coin, take };
  }
}
