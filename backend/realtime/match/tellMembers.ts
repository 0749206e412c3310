/*
 * Listens to the world's events and turns each into messages for the devices of the members
 * concerned. Records are mostly built per recipient, since two members may see the same room or
 * match differently. Calls take a longer way: a connected callee is asked directly, and whatever
 * cannot be told like that goes to an inbox in the member database.
 */
import { entryKinds } from '@/models/entryKinds';
import { callRecord } from '../../records/call';
import { contentFor, senderRecord } from '../../records/entry';
import { mateRecord } from '../../records/mate';
import { roomHead } from '../../records/room';
import type { Call, CallStep } from '../../world/Calls';
import type { Member } from '../../world/Member';
import type { Entry, Room } from '../../world/Rooms';
import { isFor } from '../../world/reading';
import type { World } from '../../world/World';
import type { Connections } from '../Connections';
import type { Database } from '../database/Database';
import { receive } from '../receive';

/** A line as a member's device gets it. */
function lineFor(world: World, room: Room, entry: Entry, member: Member) {
  const { from } = entry;
  // The fields named here are held back from the rest, so they reach the device only where the
  // record below adds them by hand.
  const { id, key, kind, at, call, price, ...content } = contentFor(world, entry, member);
  const head = roomHead(world, room, member);
  const { mode, state, liked, liked_by_other, room_state, is_random_text_room } = head;
  // Spreading false adds nothing, so a key goes only to the one who wrote the line, and the likes
  // only with a like. What is spread later replaces an earlier field of the same name.
  return {
    id: kind === 'audio' ? id : room.id,
    room_id: room.id,
    mode,
    state,
    user: senderRecord(from),
    created_at: world.clock.text(at),
    is_from_spotlight_period: head.is_from_spotlight_period,
    ...(from === member && { key }),
    ...content,
    ...(kind === 'like' && { liked, liked_by_other }),
    ...(room.kind === 'clan' && { group_room_id: room.id }),
    ...(is_random_text_room && { is_random_text_room, random_text_room_id: room.id, room_state }),
  };
}

/** Of calls that came while the member was away for days, only the last can still matter. */
const MOST_SIGNALS = 20;

/** Brings what happens in the world to the devices of those whom it concerns. */
export function tellMembers(
  world: World,
  connections: Connections,
  memberDatabase: Database,
): void {
  const { events } = world;
  // Bound because it is called below as a plain function, which would otherwise lose its object.
  const push = connections.push.bind(connections);

  events.on('entry', ({ room, entry, device }) => {
    // The table names the event for each kind of entry, apart for clans and for all other rooms. A
    // kind without a name there yields undefined and is not pushed.
    const [, news] = entryKinds[entry.kind][room.kind === 'clan' ? 'clan' : 'pair'] ?? [];
    // While a random text chat runs, its own socket carries it.
    if (!news || (room.kind === 'random_text' && room.endsAt)) return;
    for (const member of room.members) {
      if (!isFor(world, member, entry)) continue;
      // The device is passed on only with the writer's own copy; for the other members it stays
      // undefined.
      const written = member === entry.from ? device : undefined;
      push(member, news, lineFor(world, room, entry, member), written);
    }
  });
  events.on('read', ({ room, by }) => {
    for (const member of room.members) {
      if (member !== by) push(member, 'read_status', { room_id: room.id, read_status: true });
    }
  });

  const nameOf = ({ id, room }: Call) =>
    room.kind === 'random_text' ? { random_text_rid: id } : { rid: id };
  // Trims after each push, so the inbox never keeps more than the newest 20: the 21st signal
  // drives out the first.
  const signal = (call: Call, to: Member, type: CallStep) => {
    const inbox = `users/${to.id}/callEvents`;
    memberDatabase.push(inbox, { type, ...nameOf(call) });
    memberDatabase.keepNewest(inbox, MOST_SIGNALS);
  };
  // Residents have no device to tell. Every step but the ringing goes to the inbox, and so does
  // the ringing when the member has no connection.
  const tellOfCall = async ({ call, to, step }: { call: Call; to: Member; step: CallStep }) => {
    if (world.residents.has(to)) return;
    // A ringing call comes by one way only, so that it is offered once.
    if (step !== 'has_call' || !connections.has(to)) return signal(call, to, step);
    const answers = await connections.ask(to, 'call', { room_call: callRecord(world, call, to) });
    // Checked before busy: if one device has received the call and another is busy, the call goes
    // on.
    if (answers.includes('received')) return;
    if (answers.includes('busy')) world.calls.end(call, to, 'busy');
    // A device that came back meanwhile has asked for it.
    else if (!connections.has(to)) signal(call, to, step);
  };
  // The listener does not wait for the devices to answer, so asking one member holds up no other
  // event.
  events.on('call', (news) => void receive('The news of a call', () => tellOfCall(news)));
  events.on('callTaken', ({ call, by, device }) => {
    push(by, 'call_event', { type: 'stop', ...nameOf(call) }, device);
  });

  events.on('decided', ({ mate, by, success }) => {
    for (const member of mate.members) {
      // Whoever caused a refusal is not told of it, while a success goes to both, each with their
      // own record of the match.
      if (!success && member === by) continue;
      const record = mateRecord(world, mate, member);
      connections.deliver(member, 'decide', { mate_id: mate.id, success, mate: record });
    }
  });
  events.on('befriended', ({ room, by, success }) => {
    for (const member of room.members) {
      if (success || member !== by) push(member, 'decide', { success, room_id: room.id });
    }
  });
  events.on('spotlight', ({ member, isOn }) => {
    if (!isOn) push(member, 'spotlight_report', {});
  });
  events.on('envelopeReturned', ({ giver, cans }) => {
    connections.deliver(giver, 'red_envelope_returned', { cans });
  });
  events.on('left', ({ member }) => {
    const talks = world.rooms.all.filter(
      ({ kind, members }) => kind !== 'clan' && members.includes(member),
    );
    // Somebody who shares two rooms with the member appears twice in the flattened list; the set
    // tells them once.
    for (const one of new Set(talks.flatMap(({ members }) => members)))
      if (one !== member) push(one, 'member_left', { id: member.id });
  });
  events.on('blocked', ({ by, member, device }) => {
    connections.deliver(member, 'blocked_notify', { blocker: by.id });
    connections.deliver(by, 'blocked_elsewhere', { id: member.id }, device);
  });
  events.on('unblocked', ({ by, member, device }) =>
    connections.deliver(by, 'unblocked_elsewhere', { id: member.id }, device),
  );
}
