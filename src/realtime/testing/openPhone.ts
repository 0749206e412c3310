import type { EventName, Events } from '@/core/EventBus';
import type { PhoneState } from '@/platform/appState';
import type { Member } from '../../../backend/world/Member';

/** The page's values that the app's modules read at first. */
const stored: Record<string, string> = {
  LOCATION_KEY: JSON.stringify({ latitude: 25.03, longitude: 121.56 }),
};
Object.assign(globalThis, {
  document: { body: { clientWidth: 390, clientHeight: 844 }, documentElement: {} },
  localStorage: {
    getItem: (key: string) => stored[key] ?? null,
    setItem: (key: string, value: string) => {
      stored[key] = value;
    },
    removeItem: (key: string) => delete stored[key],
  },
});

let phones = 0;

/**
 * The app's realtime modules as on one member's phone, with a running service. Each phone has its own modules, and
 * records its events.
 */
export async function openPhone(origin: string, member: Member) {
  Object.assign(globalThis, { location: new URL(origin) });
  const stateListeners = new Set<(state: PhoneState) => void>();
  let phoneState: PhoneState = 'active';
  const onAppState = (listener: (state: PhoneState) => void) => {
    stateListeners.add(listener);
    return { remove: () => stateListeners.delete(listener) };
  };
  jest.doMock('@/platform/appState', () => ({
    appState: () => phoneState,
    onAppState,
    onAppReturn: (listener: () => void) => onAppState((state) => state === 'active' && listener()),
  }));

  jest.doMock('@/platform/http', () => ({
    async request(url: string, options: RequestInit) {
      const answer = await fetch(url, options);
      return { status: answer.status, body: await answer.text() };
    },
  }));
  jest.doMock('@/platform/network', () => ({ onNetworkReturn: () => ({ remove: () => {} }) }));

  phones += 1;
  const device = `phone ${phones}`;
  jest.doMock('@/platform/device', () => ({
    ...jest.requireActual('@/platform/device'),
    uniqueId: () => device,
  }));

  const told: [name: EventName, payload: unknown][] = [];
  const modules = await load((name, payload) => told.push([name, payload]));
  const { session, User, client } = modules;
  // The only REST request that is needed here.
  client.fetchLiveRTMToken = async () => ({ token: member.token, projectId: 'local' });
  session.user = Object.assign(new User(), {
    id: member.id,
    name: member.name,
    token: member.token,
    firebaseToken: member.token,
    favorLanguages: [1],
  });

  return {
    ...modules,
    /** The phone's name at the service. */
    device,
    user: session.user,
    member,
    setAppState(state: PhoneState) {
      phoneState = state;
      for (const listener of stateListeners) listener(state);
    },
    /** The payloads of an event so far. */
    told: <N extends EventName>(name: N) =>
      told.filter(([other]) => other === name).map(([, payload]) => payload as Events[N]),
    forget: () => void told.splice(0),
  };
}

type Hear = (name: EventName, payload: unknown) => void;

async function load(hear: Hear) {
  let modules: Awaited<ReturnType<typeof required>> | undefined;
  await jest.isolateModulesAsync(async () => {
    modules = await required(hear);
  });
  return modules as NonNullable<typeof modules>;
}

/** `require` loads separate modules for each phone; `import` would share them. */
async function required(hear: Hear) {
  const { EventBus } = require('@/core/EventBus') as typeof import('@/core/EventBus');
  const { forward } = EventBus;
  EventBus.forward = (name, ...payload) => {
    hear(name, payload[0]);
    forward(name, ...payload);
  };
  const { session } = require('@/core/session/state') as typeof import('@/core/session/state');
  const { takeRoomStep } =
    require('@/core/session/liveRoom') as typeof import('@/core/session/liveRoom');
  const { User } = require('@/models/User') as typeof import('@/models/User');
  const { serviceNow } =
    require('@/core/time/serviceClock') as typeof import('@/core/time/serviceClock');
  const { FirebaseManager } = require('../FirebaseManager') as typeof import('../FirebaseManager');
  const { SocketManager } = require('../SocketManager') as typeof import('../SocketManager');
  const { ApiClient } = require('@/api/ApiClient') as typeof import('@/api/ApiClient');
  const { ServerError } = require('@/api/ServerError') as typeof import('@/api/ServerError');
  const { RTMManager } = require('../RTMManager') as typeof import('../RTMManager');
  const { liveDatabase } =
    require('../database/databases') as typeof import('../database/databases');
  const { loadFirebase } =
    require('../database/loadFirebase') as typeof import('../database/loadFirebase');
  // Loaded now, since a later import would get another phone's modules.
  await loadFirebase();
  return {
    session,
    takeRoomStep,
    serviceNow,
    User,
    ServerError,
    /** Otherwise the phone would keep looking for a service that has ended. */
    async close() {
      SocketManager.sharedInstance().destroy();
      await RTMManager.sharedInstance().logout();
      await FirebaseManager.sharedInstance().signOut();
      await liveDatabase.setOnline(false);
    },
    /** Whether the phone can reach the live rooms. */
    setOnline: liveDatabase.setOnline,
    client: ApiClient.sharedInstance(),
    firebase: FirebaseManager.sharedInstance(),
    socket: SocketManager.sharedInstance(),
    messaging: RTMManager.sharedInstance(),
  };
}

export type Phone = Awaited<ReturnType<typeof openPhone>>;

/** For busy machines. */
const PATIENCE_MS = 15_000;

/** Waits for a value or a condition. */
export async function until<T>(find: () => T | undefined | false): Promise<T> {
  const begin = Date.now();
  while (Date.now() - begin < PATIENCE_MS) {
    const found = find();
    if (found) return found;
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  throw new Error(`In vain: ${find}`);
}
