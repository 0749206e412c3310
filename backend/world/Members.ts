import type { Member } from './Member';

export class Members {
  readonly all: Member[] = [];

  /** Ids arrive as numbers and as texts. */
  withId = (id: unknown): Member | undefined => this.all.find((member) => member.id === Number(id));

  withToken = (token: unknown): Member | undefined =>
    token ? this.all.find((member) => member.token === token) : undefined;

  withEmail = (email: string): Member | undefined =>
    this.all.find((member) => member.email?.toLowerCase() === email.toLowerCase());
}
