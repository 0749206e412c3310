/*
 * Opens a Socket.IO server on the given HTTP server and hands each device that connects to
 * serveDevice, together with the one relay and the one set of singers that all devices share. Two
 * timers drive what no message from a device starts: a review of both twice a second, and news of
 * who speaks five times a second. Whoever opens it has to call close, or the timers run on.
 */
import type { Server } from 'node:http';
import { Server as SocketServer } from 'socket.io';
import { type FromDevice, type FromRelay, VOICE_PATH } from '@/platform/calling/relayProtocol';
import { allowed } from '../world/allowed';
import type { World } from '../world/World';
import { Relay } from './Relay';
import { Singers } from './Singers';
import { serveDevice } from './serveDevice';

const REVIEW_MS = 500;
const SPEAKING_MS = 200;

/** Opens the voice relay on the service's port. */
export function serveVoice(server: Server, world: World) {
  const relay = new Relay(world);
  const singers = new Singers(world, relay);
  const io = new SocketServer<FromDevice, FromRelay>(server, {
    path: VOICE_PATH,
    transports: ['websocket'],
    serveClient: false,
    maxHttpBufferSize: allowed.message,
    // A silent device is missed soon: the others wait for its voice.
    pingInterval: 4_000,
    pingTimeout: 4_000,
  });
  io.on('connection', (device) => serveDevice(device, relay, singers, world));
  const timers = [
    setInterval(() => {
      relay.review();
      singers.review();
    }, REVIEW_MS),
    setInterval(() => relay.tellWhoSpeaks(), SPEAKING_MS),
  ];

  return {
    close() {
      for (const timer of timers) clearInterval(timer);
      singers.close();
      // With true the connections beneath are closed, too; the HTTP server itself goes on
      // listening.
      io.disconnectSockets(true);
    },
  };
}
