import { randomBytes } from 'node:crypto';
import { EventEmitter } from 'node:events';
import { Accounts } from './Accounts';
import { Attendance } from './Attendance';
import { Book } from './Book';
import { Calls } from './Calls';
import { Clans } from './Clans';
import { Clock } from './Clock';
import { Contests } from './Contests';
import { Coupons } from './Coupons';
import { Days } from './Days';
import { Files } from './Files';
import { Forum } from './Forum';
import { FriendRequests } from './FriendRequests';
import { Games } from './Games';
import { GiftCards } from './GiftCards';
import { Gifts } from './Gifts';
import { Guesses } from './Guesses';
import { games } from './gameList';
import { IdTokens } from './IdTokens';
import { Knights } from './Knights';
import { keepBonuses } from './levelBonus';
import { keepLevels } from './levels';
import { Mates } from './Mates';
import type { Member } from './Member';
import { Members } from './Members';
import { Monsters } from './Monsters';
import { Notes } from './Notes';
import { Pace } from './Pace';
import { Payouts } from './Payouts';
import { Relations } from './Relations';
import { Repeats } from './Repeats';
import { Rewards } from './Rewards';
import { Rooms } from './Rooms';
import { Signs } from './Signs';
import { Spotlights } from './Spotlights';
import { Store } from './Store';
import { Streaks } from './Streaks';
import { Streams } from './Streams';
import { Videos } from './Videos';
import { Wallet } from './Wallet';
import type { WorldEmitter } from './WorldEvents';

const RESIDENTS_AWAY = 120_000;

/** Many subjects listen to the same event, such as a block. More would be a leak. */
const MOST_LISTENERS = 30;

/** Everything the service knows, in memory: each start is the same fresh world. */
export class World {
  private lastId = 1000;
  /** One row of ids for everything but members, so that no two things are mistaken for each other. */
  readonly nextId = (): number => {
    this.lastId += 1;
    return this.lastId;
  };

  readonly clock = new Clock();
  readonly days = new Days(this.clock);
  readonly events: WorldEmitter = new EventEmitter().setMaxListeners(MOST_LISTENERS);
  readonly members = new Members(this.clock);
  /** Members who act by themselves. */
  readonly residents = new Set<Member>();
  readonly idTokens = new IdTokens(this.clock.now);
  /** The mails and text messages that were asked for: a whole school may sign up in one lesson, and sign in as well. */
  readonly letters = new Guesses(this.clock, 2_000);
  readonly accounts = new Accounts(this.members, new Guesses(this.clock), (member, but) => {
    this.members.endSessions(member, but);
    this.idTokens.takeBack(member.id);
    this.passwordSigns.takeBack(member);
    this.events.emit('signedOut', { member });
  });
  readonly relations = new Relations(this.clock, this.events, this.members);
  readonly repeats = new Repeats(this.clock);
  readonly rewards = new Rewards();
  readonly signs = new Signs();
  /** Each came with a mail to the member's school. */
  readonly schoolProofs = new Signs();
  /** With one of these a member chooses a new password. */
  readonly passwordSigns = new Signs();
  readonly streaks = new Streaks(this.clock, this.days);
  readonly videos = new Videos(this.clock);
  readonly spotlights = new Spotlights(this.clock, this.events);
  readonly wallet = new Wallet(this.clock);
  readonly book = new Book(this.clock, this.events, (giver) => this.clans.of(giver));
  readonly payouts = new Payouts(this.clock, this.book);
  readonly store: Store;
  readonly files: Files;
  readonly rooms = new Rooms(this.clock, this.events, this.nextId);
  readonly friendRequests = new FriendRequests(
    this.events,
    this.nextId,
    this.rooms,
    this.relations,
  );
  readonly mates = new Mates(this.clock, this.events, this.nextId, this.rooms);
  readonly coupons = new Coupons(this.clock, this.nextId);
  readonly calls = new Calls(
    this.clock,
    this.events,
    this.nextId,
    this.rooms,
    this.wallet,
    this.book,
  );
  readonly streams = new Streams(this.clock, this.events, this.nextId);
  readonly knights = new Knights(this.clock, this.wallet, this.book, this.streams, this.events);
  readonly attendance = new Attendance(this.clock, this.streams);
  readonly pace = new Pace(this.clock.now);
  readonly contests = new Contests(this.clock, this.events, this.nextId, this.relations);
  readonly monsters = new Monsters(this.clock, this.events, this.nextId, this.wallet);
  readonly clans = new Clans(
    this.clock,
    this.events,
    this.nextId,
    this.rooms,
    this.wallet,
    this.book,
  );
  readonly games = new Games(games, this.clock, this.days, this.wallet);
  readonly giftCards = new GiftCards();
  readonly gifts = new Gifts(this.days, this.events);
  readonly forum = new Forum(this.clock, this.nextId);
  /** After how long a resident comes to a member who waits alone for a match. */
  loneWaitMs = 6_000;
  /** Residents write in live rooms. */
  residentsTalk = true;
  /** The header in which a proxy before the service names each device's network address, in small letters. */
  proxyHeader?: string;
  /** The country that addresses are said to be in, when a test wants one. */
  country?: string;
  /** The paths behind short links. */
  readonly links = new Map<string, string>();
  /** The mails that were sent, and where the link in each leads. */
  readonly mails = new Notes<{ to: string; link: string }>();
  /** The experiments that devices take part in; "1" switches one on. */
  readonly flags: Record<string, string> = {};
  /** The members' answers to offers. */
  readonly answeredOffers = new Notes<{ member: Member; product_id: string; purchased: boolean }>();
  /** How members rated the app, by the place where they were asked. */
  readonly ratings = new WeakMap<Member, Record<string, number>[]>();
  /** The trackers' reports. */
  readonly analytics = new Notes<Record<string, unknown>>();
  /** The steps of calls and matches that devices report. */
  readonly steps = new Notes<Record<string, unknown>>();
  /** When each member read a notice, by the notice's id. */
  readonly readNotices = new WeakMap<Member, Map<number, number>>();

  private readonly active = new WeakMap<Member, number>();

  /** `origin` is the address under which devices reach this service, without a trailing slash. */
  constructor(
    readonly origin: string,
    secret: string | Buffer = randomBytes(32),
  ) {
    this.files = new Files(this.clock, origin, this.nextId);
    this.store = new Store(this.clock, secret, (order, isReplaced) =>
      isReplaced ? this.wallet.close(order) : this.wallet.end(order),
    );
    keepLevels(this);
    keepBonuses(this);
  }

  /** Nothing leaves this machine: the mail is printed for those who run the service. */
  mail(to: string, path: string): void {
    const link = this.files.address(path);
    this.mails.add({ to, link });
    this.events.emit('letter', { to, text: link });
  }

  /** A short address that opens the app with `path`. It can't be guessed. */
  shorten(path: string): string {
    const code = randomBytes(8).toString('hex');
    this.links.set(code, path);
    return code;
  }

  readNotice(member: Member, id: number): void {
    const read = this.readNotices.get(member) ?? new Map();
    this.readNotices.set(member, read.set(id, this.clock.now()));
  }

  /** When the member was last seen. Residents are never far. */
  lastActive = (member: Member, now = this.clock.now()): number => {
    const at = this.active.get(member) ?? Date.parse(member.created_at);
    return this.residents.has(member) ? Math.max(at, now - RESIDENTS_AWAY) : at;
  };

  see(member: Member, at = this.clock.now()): void {
    this.active.set(member, at);
  }
}
