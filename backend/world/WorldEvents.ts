import type { EventEmitter } from 'node:events';
import type { Line } from './Book';
import type { Call, CallStep } from './Calls';
import type { Clan } from './Clans';
import type { Contest, Invitation } from './Contests';
import type { Envelope } from './envelopes';
import type { Comment, Post } from './Forum';
import type { FriendRequest } from './FriendRequests';
import type { Mate } from './Mates';
import type { Member } from './Member';
import type { Hit, Monster } from './Monsters';
import type { Present } from './presents';
import type { Entry, Room } from './Rooms';
import type { Stream } from './Streams';

/** The events of the world. The realtime side brings them to the devices, residents react to them. */
interface WorldEvents {
  /**
   * Somebody wrote into a conversation; everybody in it is to be told, on all devices but the one it was written on.
   * Calls have an event of their own.
   */
  entry: [{ room: Room; entry: Entry; device?: string }];
  read: [{ room: Room; by: Member }];
  call: [{ call: Call; to: Member; step: CallStep }];
  /** The member has answered or declined on one device; the other ones fall silent. */
  callTaken: [{ call: Call; by: Member; device?: string }];
  /** Both have decided, or one said no. `by` decided last. */
  decided: [{ mate: Mate; by: Member; success: boolean }];
  /** The same between members of a conversation, after a call or in the random text chat. */
  befriended: [{ room: Room; by: Member; success: boolean }];
  posted: [{ post: Post }];
  commented: [{ post: Post; comment: Comment }];
  friendRequest: [{ request: FriendRequest }];
  /** A new member has filled in the first profile. */
  joined: [{ member: Member }];
  /** From now on the two have nothing to do with each other: what they have begun together ends. */
  blocked: [{ by: Member; member: Member; device?: string }];
  unblocked: [{ by: Member; member: Member; device?: string }];
  /** The member has deleted the account: what they have begun with others ends. */
  left: [{ member: Member }];
  /** Somebody has looked at a member's profile. */
  viewed: [{ by: Member; member: Member }];
  /** A member's time in the spotlight has begun, or is over. */
  spotlight: [{ member: Member; isOn: boolean }];
  /** A live room opened or closed. */
  stream: [{ stream: Stream; onAir: boolean }];
  /** Somebody has come into a live room, or the `leaver` has no place on its stage any more. */
  audience: [{ stream: Stream; leaver?: Member }];
  /** Somebody was given, paid or liked. */
  booked: [Line];
  /** Somebody put cans into a live room for its listeners to grab. */
  envelope: [{ stream: Stream; envelope: Envelope }];
  /** The giver has back the cans that nobody has drawn. */
  envelopeReturned: [{ giver: Member; cans: number }];
  /** A present so large that every other live room hears of it. */
  marquee: [{ stream: Stream; by: Member; present: Present }];
  /** A monster has come, or its health has changed. */
  monster: [{ monster: Monster; hit?: Hit }];
  /** A host wants to compete with another one. */
  contestInvitation: [Invitation];
  /** It is over before its end where a host has left, or has blocked the other one. */
  contest: [{ contest: Contest; step: 'announced' | 'begun' | 'ended' | 'over'; isCut?: boolean }];
  /** The member has won or bought badges. */
  badges: [{ member: Member }];
  /** Somebody else guards the host, or nobody any more. */
  knight: [{ host: Member }];
  /** A gift that grows was given, or somebody asks how far theirs are. */
  grown: [{ member: Member }];
  /** A limited gift was given. */
  limitedGift: [{ by: Member; present: Present; remaining: number }];
  /** A clan has a new member, or one has done something for it. */
  clan: [{ clan: Clan }];
  clanFounded: [{ clan: Clan }];
  applied: [{ clan: Clan; member: Member }];
  /** A mail or a text message was sent. */
  letter: [{ to: string; text: string }];
  /** Every device of the member is to lose its connection. */
  signedOut: [{ member: Member }];
}

export type WorldEmitter = EventEmitter<WorldEvents>;
