/*
 * Runs the link on fake timers against a socket and a peer connection that are imitated here. The
 * socket answers an offer after 800 ms, connects 300 ms after being asked, and fails the waiting
 * offer when it is disconnected. The peer counts as connected once it gets an answer.
 */
import { createLink } from './createLink';

/** The delays of an answer, and of a reconnect. */
const ANSWER_MS = 800;
const RETURN_MS = 300;

/** A socket that reconnects by itself, but drops earlier requests. */
const mockSocket = {
  connected: false,
  io: { on() {}, engine: undefined },
  heard: new Map<string, (reason?: string) => void>(),
  lose: () => {},
  on: (name: string, react: () => void) => void mockSocket.heard.set(name, react),
  timeout: () => ({
    emitWithAck: () =>
      new Promise((answer, fail) => {
        mockSocket.lose = () => fail(new Error('disconnected'));
        setTimeout(answer, ANSWER_MS, 'sdp');
      }),
  }),
  disconnect() {
    mockSocket.connected = false;
    mockSocket.lose();
    return mockSocket;
  },
  connect() {
    setTimeout(() => {
      mockSocket.connected = true;
      mockSocket.heard.get('connect')?.();
    }, RETURN_MS);
  },
};
jest.mock('socket.io-client', () => ({ io: () => mockSocket }));

class Peer extends EventTarget {
  connectionState = 'new';
  addTransceiver = () => ({ receiver: {}, sender: {} });
  getTransceivers = () => [];
  createOffer = async () => ({ sdp: 'sdp' });
  setLocalDescription = async () => {};
  async setRemoteDescription() {
    this.connectionState = 'connected';
    this.dispatchEvent(new Event('connectionstatechange'));
  }
  close() {}
}
Object.assign(globalThis, { RTCPeerConnection: Peer });

test('a slow service is reached also when the connection was lost before its first answer', async () => {
  jest.useFakeTimers();
  const nothing = () => {};
  const link = createLink({}, { returned: nothing, ears: nothing } as never);
  // Lets the link load the socket library and add its listeners, since connect would otherwise
  // find none.
  await jest.advanceTimersByTimeAsync(0);
  mockSocket.connect();
  await jest.advanceTimersByTimeAsync(RETURN_MS + 100);
  // At 400 ms the first offer fails, which plans a retry for 900. The socket is back at 700, and
  // its new offer is answered at 1500. The retry has to be cancelled by then, or it would cut off
  // this offer too, and so on.
  mockSocket.disconnect().connect();
  await jest.advanceTimersByTimeAsync(5_000);
  expect(link.isUp()).toBe(true);
  link.close();
  jest.useRealTimers();
});
