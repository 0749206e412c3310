import { randomInt, randomUUID } from 'node:crypto';
import type { Guesser, Guesses } from './Guesses';
import type { Member } from './Member';
import type { Members } from './Members';
import { Refusal } from './Refusal';
import { noPassword } from './refusals';

/** Ways to sign in besides e-mail and password. */
export const providers = ['google', 'apple', 'line', 'kakao', 'facebook', 'phone'] as const;
export type Provider = (typeof providers)[number];

export const isEmailAddress = (text: string): boolean => /^[^\s@:]+@[^\s@]+\.[^\s@]+$/.test(text);

const same = (one: string) => one.trim().toLowerCase();

/** Who may sign in as whom. */
export class Accounts {
  /** By e-mail address, or by provider and the name there. */
  private readonly owners = new Map<string, Member>();
  private readonly passwords = new Map<Member, string>();
  /** Tokens that the providers' pages handed out, and for whom. */
  private readonly granted = new Map<string, string>();
  /** One-time codes by phone number. */
  readonly codes = new Map<string, string>();

  constructor(
    private readonly members: Members,
    private readonly guesses: Guesses,
    private readonly endSessions: (member: Member, but?: string) => void,
  ) {}

  register(
    email: string,
    password: string,
    fields: Partial<Member> = {},
    guesser: Guesser = {},
  ): Member {
    this.check(email, password);
    const member = this.members.add(fields);
    this.give(member, email, password);
    this.guesses.know(guesser, same(email));
    return member;
  }

  /** From now on the member comes in with this address and password, too. The session in which they say so goes on. */
  claim(member: Member, email: string, password: string, session?: string): void {
    this.check(email, password, member);
    this.give(member, email, password);
    this.endSessions(member, session);
  }

  private give(member: Member, email: string, password: string): void {
    this.owners.set(same(email), member);
    this.passwords.set(member, password);
    member.email = email;
  }

  private check(email: string, password: string, member?: Member): void {
    if (!isEmailAddress(email))
      throw new Refusal({
        en: 'This is not an e-mail address.',
        zh: '電子信箱格式不正確。',
        ko: '올바른 이메일 주소가 아니에요.',
      });
    if (!password) throw noPassword();
    const owner = this.owners.get(same(email));
    if (owner && owner !== member)
      throw new Refusal({
        en: 'This e-mail address is already in use.',
        zh: '這個電子信箱已經有人使用了。',
        ko: '이미 사용 중인 이메일 주소예요.',
      });
  }

  signIn(email: string, password: string, guesser: Guesser = {}): Member {
    const member = this.owners.get(same(email));
    const isRight = member !== undefined && this.passwords.get(member) === password;
    if (!this.guesses.judge(guesser, same(email), isRight) || !member)
      throw new Refusal({
        en: 'The e-mail address or the password is wrong.',
        zh: '電子信箱或密碼不正確。',
        ko: '이메일 주소 또는 비밀번호가 맞지 않아요.',
      });
    return member;
  }

  /** The member has agreed on the provider's page. */
  grant(provider: Provider, name: string): string {
    const token = `${provider}.${randomUUID()}`;
    this.granted.set(token, `${provider}:${same(name)}`);
    return token;
  }

  /** The name at the provider for which a token was granted. */
  nameOf(provider: Provider, token: string): string {
    const owner = this.granted.get(token);
    if (!owner?.startsWith(`${provider}:`))
      throw new Refusal(
        {
          en: 'This sign-in has expired. Please try again.',
          zh: '登入已逾時，請再試一次。',
          ko: '로그인 시간이 지났어요. 다시 시도해 주세요.',
        },
        2005,
      );
    return owner.slice(provider.length + 1);
  }

  /** The member behind a provider's token; the first time it is a new one. */
  enter(provider: Provider, token: string, fields: Partial<Member> = {}): Member {
    const name = this.nameOf(provider, token);
    const owner = `${provider}:${name}`;
    const member = this.owners.get(owner) ?? this.members.add(fields);
    this.owners.set(owner, member);
    if (provider === 'google' || provider === 'apple') member[`${provider}_email`] = name;
    return member;
  }

  withAddress = (email: string): Member | undefined => this.owners.get(same(email));

  /** Ends all sessions but the one in which it was chosen. */
  setPassword(member: Member, password: string, session?: string): void {
    if (!password) throw noPassword();
    this.passwords.set(member, password);
    this.endSessions(member, session);
  }

  sendCode(phone: string): string {
    const code = String(randomInt(100_000, 1_000_000));
    this.codes.set(phone, code);
    return code;
  }

  useCode(phone: string, code: string, guesser: Guesser = {}): boolean {
    const isRight = code !== '' && this.codes.get(phone) === code;
    return this.guesses.judge(guesser, phone, isRight) && this.codes.delete(phone);
  }

  /** From now on nobody comes in as this member. The addresses are free for a new account. */
  remove(member: Member): void {
    for (const [owner, other] of this.owners) if (other === member) this.owners.delete(owner);
    this.passwords.delete(member);
    this.endSessions(member);
    this.members.remove(member);
  }
}
