// npm start: the whole set-up, then the local backend with the app on one port.
import { appPort } from './port.mjs';
import { start } from './run.mjs';
import { setUp, webApps } from './setup.mjs';

const port = await appPort();
await setUp({ webApp: 'product' });
const backend = start('tsx', ['backend/main.ts'], {
  env: { ORLEM_PORT: port, ORLEM_APP_FOLDER: webApps.product.folder },
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => backend.kill(signal));
backend.on('exit', (code) => process.exit(code ?? 0));
