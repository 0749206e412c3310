// npm run dev: app and backend with fast refresh, on the backend's one address. At /gallery stand the shared components.
import { anyPort, appPort } from './port.mjs';
import { start } from './run.mjs';
import { setUp } from './setup.mjs';

const port = await appPort();
await setUp();
const bundler = await anyPort();
const children = [
  start('expo', ['start', '--web', '--port', String(bundler)], {
    env: {
      EXPO_OFFLINE: '1',
      // It would write its own form of tsconfig.json.
      EXPO_NO_TYPESCRIPT_SETUP: '1',
      EXPO_PUBLIC_GALLERY: '1',
      BROWSER: 'none',
    },
  }),
  start('tsx', ['watch', '--clear-screen=false', 'backend/main.ts'], {
    env: { ORLEM_PORT: port, ORLEM_APP_ORIGIN: `http://localhost:${bundler}` },
    stdio: ['ignore', 'inherit', 'inherit'],
  }),
];
const end = () => {
  for (const child of children) child.kill('SIGTERM');
};
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, end);
for (const child of children) child.on('exit', end);
