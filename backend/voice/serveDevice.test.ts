/** @jest-environment node */
import { io } from 'socket.io-client';
import { RTCPeerConnection } from 'werift';
import { VOICE_PATH } from '@/platform/calling/relayProtocol';
import { type Backend, startBackend } from '../server';

let backend: Backend;
const phone = new RTCPeerConnection();
// Port 0 lets the system pick a free one, so the socket connects by the backend's origin.
beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
afterAll(() => Promise.all([phone.close(), backend.close()]));

it('answers the latest offer of a device, which has made the one before out of reach', async () => {
  // Without a transceiver the offer would hold no audio section to answer.
  phone.addTransceiver('audio');
  const { sdp } = await phone.createOffer();
  const socket = io(backend.origin, { path: VOICE_PATH, transports: ['websocket'] });
  // Both arrive together as soon as it is connected.
  const offer = () => socket.timeout(3_000).emitWithAck('offer', sdp);
  // The first offer may end either way; only the second is judged.
  const answers = await Promise.allSettled([offer(), offer()]);
  // Read before the test itself disconnects: the relay cuts off a device whose offer it can't
  // answer.
  const isConnected = socket.connected;
  socket.disconnect();
  expect([isConnected, answers[1]]).toEqual([
    true,
    { status: 'fulfilled', value: expect.stringContaining('m=audio') },
  ]);
});
