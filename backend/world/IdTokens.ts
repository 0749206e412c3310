import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

const LIFETIME_SECONDS = 3600;

const encode = (record: object) => Buffer.from(JSON.stringify(record)).toString('base64url');

/** The tokens that name a member to the realtime database. Only this process can make and read them. */
export class IdTokens {
  readonly lifetime = LIFETIME_SECONDS;
  private readonly secret = randomBytes(32);
  /** How often each member's tokens were taken back; those of before count no more. */
  private readonly rounds = new Map<string, number>();

  constructor(private readonly now: () => number) {}

  issue(memberId: number): string {
    const issued = Math.floor(this.now() / 1000);
    const sub = String(memberId);
    const round = this.rounds.get(sub) ?? 0;
    const claims = { sub, user_id: sub, round, iat: issued, exp: issued + LIFETIME_SECONDS };
    const body = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
    return `${body}.${this.signature(body).toString('base64url')}`;
  }

  /** The id of the member whom a valid token names. */
  read(token: string): string | undefined {
    const [header, claims = '', signature = ''] = token.split('.');
    const given = Buffer.from(signature, 'base64url');
    const right = this.signature(`${header}.${claims}`);
    if (given.length !== right.length || !timingSafeEqual(given, right)) return undefined;
    const { sub, round, exp } = JSON.parse(String(Buffer.from(claims, 'base64url')));
    const isValid = exp * 1000 > this.now() && round === (this.rounds.get(sub) ?? 0);
    return isValid ? sub : undefined;
  }

  takeBack(memberId: number): void {
    const sub = String(memberId);
    this.rounds.set(sub, (this.rounds.get(sub) ?? 0) + 1);
  }

  private signature = (body: string) => createHmac('sha256', this.secret).update(body).digest();
}
