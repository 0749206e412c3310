import { session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import type { OpenRoom } from './OpenRoom';

/** A shorter absence does not end a visit. */
const ABSENCE_MS = 180_000;

interface Visit {
  status: 'on' | 'off';
  timeStamp: number;
}

/** Runs steps in order: a member who leaves and returns at once must be counted out first. */
let steps: Promise<unknown> = Promise.resolve();
const inTurn = (step: () => Promise<unknown>) => {
  steps = steps.then(step).catch(() => {});
  return steps;
};

const places = ({ node }: OpenRoom) => ({
  visit: node.child('concurent_user_id', String(session.user?.id)),
  count: node.child('concurent_users'),
});

/** Counts the member as a listener, unless an earlier visit still counts. */
export const countIn = (room: OpenRoom) =>
  inTurn(async () => {
    const { visit, count } = places(room);
    const last = (await visit.read()) as Visit | null;
    const isNew = !last || serviceNow() - last.timeStamp > ABSENCE_MS;
    room.mayTellJoin = isNew;
    await Promise.all([
      isNew ? visit.set({ status: 'on', timeStamp: serviceNow() }) : keepTime(room, 'on'),
      last?.status !== 'on' && count.change<number>((members) => (members ?? 0) + 1),
    ]);
  });

export const countOut = (room: OpenRoom) =>
  inTurn(() =>
    Promise.all([
      keepTime(room, 'off'),
      places(room).count.change<number>((members) => members && members - 1),
    ]),
  );

const keepTime = (room: OpenRoom, status: Visit['status']) =>
  places(room).visit.change<Visit>((last) => ({
    status,
    timeStamp: last?.timeStamp ?? serviceNow(),
  }));
