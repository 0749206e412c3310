import type { Member } from '../world/Member';
import { refuseApart } from '../world/meeting';
import { Refusal } from '../world/Refusal';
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
  /** The languages of the browser, as it names them. */
  readonly languages?: string;
}

const PAGE = 50;

/** One request, as a route's handler reads it. Values of a query are texts, so every field is read by its kind. */
export class ApiRequest {
  constructor(
    readonly world: World,
    /** What stands in the braces of the route's path. */
    readonly ids: readonly string[],
    readonly input: Input,
  ) {}

  /** The token decides who asks; ids in the request never do. */
  get me(): Member {
    const member = this.world.members.withToken(this.input.token);
    if (!member) throw new Refusal('Please sign in again.');
    return member;
  }

  /** Whose idempotency keys are meant: the member's, or those of all strangers at this address. */
  get sender(): string {
    const { token, from } = this.input;
    const member = this.world.members.withToken(token);
    return member ? `member ${member.id}` : `stranger ${from}`;
  }

  /** Which of the member's devices asks. */
  get device(): string {
    return this.text('device_token');
  }

  get id(): string {
    return this.ids[0] ?? '';
  }

  /** The member whom the path names. */
  get other(): Member {
    return this.named(this.id);
  }

  get file(): SentFile {
    if (!this.input.file) throw new Refusal('There is no file in this request.');
    return this.input.file;
  }

  has = (key: string): boolean => this.input.fields[key] !== undefined;

  text = (key: string): string => {
    const value = this.input.fields[key] ?? '';
    return typeof value === 'object' ? '' : String(value).trim();
  };

  /** A text that others get to see, no longer than the app lets members write it. */
  line = (key: string, longest: number): string => {
    const text = this.text(key);
    if (text.length > longest) throw new Refusal(`Please use at most ${longest} characters.`);
    return text;
  };

  number = (key: string): number => Number(this.input.fields[key] ?? 0) || 0;

  flag = (key: string): boolean => ['true', '1'].includes(this.text(key));

  /** A list, which a query brings as one text. */
  list = (key: string): unknown[] => {
    const value = this.input.fields[key];
    return Array.isArray(value)
      ? value
      : String(value ?? '')
          .split(',')
          .filter(Boolean);
  };

  numbers = (key: string): number[] => this.list(key).map(Number).filter(Number.isFinite);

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
    return items.slice(offset, offset + (this.number('limit') || size));
  };

  private named(id: unknown): Member {
    const member = this.world.members.withId(id);
    if (!member) throw new Refusal('This member does not exist.');
    return member;
  }
}
