import { createServer } from 'node:net';
import { giveUp } from './run.mjs';

/** Answers the port if nobody uses it; 0 stands for any free one. */
const freePort = (wanted) =>
  new Promise((resolve, reject) => {
    const server = createServer().once('error', reject);
    server.listen(wanted, '127.0.0.1', () => {
      const { port } = server.address();
      server.close(() => resolve(port));
    });
  });

export const anyPort = () => freePort(0);

/** Where the app opens. */
export async function appPort() {
  const port = process.env.ORLEM_PORT ?? '4310';
  return freePort(port).catch(() =>
    giveUp(
      `Port ${port} is in use: end the other program, or choose another port with ORLEM_PORT.`,
    ),
  );
}
