// Each journey has a backend of its own, with a fresh world. They follow each other in one process beside the
// worker, because to load the program takes longer than to start it.
import { type Backend, startBackend } from '../backend/server';

const appFolder = process.env.ORLEM_APP_FOLDER ?? 'dist/tested';
let backend: Backend | undefined;

process.on('message', async () => {
  await backend?.close();
  backend = await startBackend({ port: 0, appFolder, control: true });
  process.send?.(backend.origin);
});
process.on('disconnect', () => process.exit());
