import { allowed } from '../world/allowed';
import type { Guesser } from '../world/Guesses';
import type { Member } from '../world/Member';
import { refuseApart } from '../world/meeting';
import { Refusal } from '../world/Refusal';
import type { Sender } from '../world/Repeats';
import { notThere, signInAgain, unreadable } from '../world/refusals';
import type { World } from '../world/World';

/** What a route answers: JSON, `Content`, or nothing, which is sent as `{}`. */
export type Handler = (request: ApiRequest) => unknown;
/** A handler for every operation of one of the client's route families. */
export type HandlersFor<Family> = { [Operation in keyof Family]: Handler };

export interface SentFile {
  readonly type: string;
  readonly bytes: Buffer;
}

export interface Input {
  /** The query, the fields of the JSON body or those of the form. */
  readonly fields: Record<string, unknown>;
  readonly file?: SentFile;
  readonly token?: string;
  /** The idempotency key. */
  readonly key?: string;
  /** The device's place in the network. */
  readonly from?: string;
  /** That in which the app speaks in a browser. */
  readonly language?: string;
  /** The languages of the browser, as it names them. */
  readonly languages?: string;
}

const PAGE = 50;
/** No device asks for more rows at once, or names more. */
const MOST = 1_000;
/** For fields that have no end in the app, such as that of a chat. */
const LONGEST_TEXT = 20_000;

/** What a device has sent as a text, no longer than the app lets members write it. */
function textOf(value: unknown, longest = LONGEST_TEXT): string {
  const text = typeof value === 'object' ? '' : String(value ?? '');
  if (text.length > longest)
    throw new Refusal({
      en: `Please use at most ${longest} characters.`,
      zh: `最多 ${longest} 個字。`,
      ko: `최대 ${longest}자까지 쓸 수 있어요.`,
    });
  return text;
}

/** One request, as a route's handler reads it. Values of a query are texts, so every field is read by its kind. */
export class ApiRequest {
  constructor(
    readonly world: World,
    /** What stands in the braces of the route's path. */
    readonly ids: readonly string[],
    readonly input: Input,
  ) {}

  /** The token decides who asks; ids in the request never do. Nobody for a stranger. */
  get asker(): Member | undefined {
    return this.world.members.withToken(this.input.token);
  }

  /** The language of the app: it names one with each request. Pages have that of the browser otherwise. */
  get language(): string {
    const { language, languages = '' } = this.input;
    return (this.text('locale') || language || languages).slice(0, 2).toLowerCase();
  }

  /** Where the app is, as it has found out at its start. */
  get country(): string | undefined {
    return /^[A-Z]{2}$/.exec(this.text('country_code'))?.[0];
  }

  get me(): Member {
    const { asker } = this;
    if (!asker) throw signInAgain();
    return asker;
  }

  /** Whose idempotency keys are meant. A stranger's phone may be in another network when it asks again. */
  get sender(): Sender {
    const { asker, device, input } = this;
    if (asker) return { name: `member ${asker.id}` };
    return { name: `stranger ${device}`, from: input.from ?? '' };
  }

  get guesser(): Guesser {
    return { from: this.input.from, device: this.device };
  }

  /** Which of the member's devices asks. */
  get device(): string {
    return this.text('device_token', allowed.name);
  }

  get id(): string {
    return this.ids[0] ?? '';
  }

  /** The member whom the path names. */
  get other(): Member {
    return this.named(this.id);
  }

  get file(): SentFile {
    if (!this.input.file) throw unreadable();
    return this.input.file;
  }

  /** All that was sent, for what is only noted down. */
  get report(): Record<string, unknown> {
    const { fields } = this.input;
    textOf(JSON.stringify(fields));
    return fields;
  }

  has = (key: string): boolean => this.input.fields[key] !== undefined;

  /** The text as it was written. */
  words = (key: string, longest?: number): string => textOf(this.input.fields[key], longest);

  text = (key: string, longest?: number): string => this.words(key, longest).trim();

  /** Where a mail or a text message is to go. Nobody can have others flooded with them. */
  addressee = (key: string): string => {
    const to = this.text(key);
    this.world.letters.judge(this.guesser, to.toLowerCase(), false);
    return to;
  };

  number = (key: string): number => Number(this.input.fields[key] ?? 0) || 0;

  flag = (key: string): boolean => ['true', '1'].includes(this.text(key));

  /** A list, which a query brings as one text. */
  list = (key: string, most = MOST): unknown[] => {
    const value = this.input.fields[key];
    const items = Array.isArray(value)
      ? value
      : String(value ?? '')
          .split(',')
          .filter(Boolean);
    if (items.length > most)
      throw new Refusal({
        en: `Please choose at most ${most}.`,
        zh: `最多選 ${most} 個。`,
        ko: `최대 ${most}개까지 고를 수 있어요.`,
      });
    return items;
  };

  numbers = (key: string, most?: number): number[] =>
    this.list(key, most).map(Number).filter(Number.isFinite);

  texts = (key: string, most: number, longest: number): string[] =>
    this.list(key, most).map((item) => textOf(item, longest));

  /** The records in a list, each read like a request. */
  records = (key: string, most: number): ApiRequest[] =>
    this.list(key, most).map(
      (item) =>
        new ApiRequest(this.world, this.ids, { ...this.input, fields: { ...Object(item) } }),
    );

  /** The member whose id a field holds. */
  member = (key: string): Member => this.named(this.input.fields[key]);

  /** The same of somebody to whom the member turns. */
  partner = (key: string): Member => {
    const partner = this.member(key);
    refuseApart(this.world, this.me, partner);
    return partner;
  };

  /** The part of a list that was asked for. */
  page = <T>(items: readonly T[], size = PAGE): T[] => {
    const offset = this.number('offset');
    return items.slice(offset, offset + this.rows(size));
  };

  /** How many rows were asked for. */
  rows = (usual = PAGE): number => Math.min(this.number('limit') || usual, MOST);

  private named(id: unknown): Member {
    const member = this.world.members.withId(id);
    if (!member) throw notThere();
    return member;
  }
}
