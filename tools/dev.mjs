// npm run dev: app and backend with fast refresh, on the backend's one address.
import './node-version.mjs';
import { start } from './run.mjs';
import { setUp } from './setup.mjs';

const bundler = 8081;

await setUp();
const children = [
  start('expo', ['start', '--web', '--port', String(bundler)], {
    env: { EXPO_OFFLINE: '1', BROWSER: 'none' },
    stdio: ['inherit', 'inherit', 'inherit'],
  }),
  start('tsx', ['watch', '--clear-screen=false', 'backend/main.ts'], {
    env: { ORLEM_APP_ORIGIN: `http://localhost:${bundler}` },
    stdio: ['ignore', 'inherit', 'inherit'],
  }),
];
const end = () => {
  for (const child of children) child.kill('SIGTERM');
};
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, end);
for (const child of children) child.on('exit', end);
