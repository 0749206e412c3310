/*
 * Keeps the friend requests between members in memory, from sending to answer. Sending adds a
 * pending request and emits an event; a yes makes the two friends through the rooms. Both steps
 * look requests up through the same filtered list, so those between members who are apart are not
 * found. Answered requests stay in the list until one of the two members is forgotten.
 */
import type { Member } from './Member';
import { Refusal } from './Refusal';
import type { Relations } from './Relations';
import type { Rooms } from './Rooms';
import { noLongerOpen } from './refusals';
import type { WorldEmitter } from './WorldEvents';

export interface FriendRequest {
  readonly id: number;
  readonly from: Member;
  readonly to: Member;
  state: 'pending' | 'accepted' | 'rejected';
}

export class FriendRequests {
  private all: FriendRequest[] = [];

  constructor(
    private readonly events: WorldEmitter,
    private readonly nextId: () => number,
    private readonly rooms: Rooms,
    private readonly relations: Relations,
  ) {}

  /** The requests that a member sent or got; the latest first. */
  of = (member: Member, side: 'from' | 'to'): FriendRequest[] =>
    this.all
      .filter((request) => request[side] === member)
      .filter(({ from, to }) => !this.relations.areApart(from, to))
      .reverse();

  send(from: Member, to: Member): FriendRequest {
    if (from === to || this.rooms.areFriends(from, to))
      throw new Refusal({
        en: 'You are friends already.',
        zh: '你們已經是好友了。',
        ko: '이미 친구예요.',
      });
    // Asking again while a request is pending returns that one, without a new id or a second
    // event. A rejected request does not count, so another may follow it.
    const open = this.of(from, 'from').find((sent) => sent.to === to && sent.state === 'pending');
    if (open) return open;
    const request: FriendRequest = { id: this.nextId(), from, to, state: 'pending' };
    this.all.push(request);
    this.events.emit('friendRequest', { request });
    return request;
  }

  forget(member: Member): void {
    this.all = this.all.filter(({ from, to }) => from !== member && to !== member);
  }

  answer(member: Member, id: unknown, yes: boolean): void {
    const request = this.of(member, 'to').find((got) => got.id === Number(id));
    // An unknown id, a request to somebody else and one already answered all end here, so an
    // answer is final.
    if (request?.state !== 'pending') throw noLongerOpen();
    request.state = yes ? 'accepted' : 'rejected';
    if (yes) this.rooms.befriend(request.from, request.to);
  }
}
