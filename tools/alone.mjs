import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { root } from './run.mjs';

const lock = join(root, '.cache', 'alone');
const PAUSE_MS = 200;

/** This command's actions, which may run side by side. */
let running = 0;
let taken;

/** Runs the action while no other command of this checkout runs one. */
export async function alone(action) {
  running += 1;
  taken ??= waitForLock();
  await taken;
  try {
    return await action();
  } finally {
    running -= 1;
    if (running === 0) {
      taken = undefined;
      rmSync(lock, { force: true });
    }
  }
}

async function waitForLock() {
  mkdirSync(dirname(lock), { recursive: true });
  while (!take()) await sleep(PAUSE_MS);
}

function take() {
  try {
    writeFileSync(lock, String(process.pid), { flag: 'wx' });
    return true;
  } catch (error) {
    if (error.code !== 'EEXIST') throw error;
    if (!isHeld()) rmSync(lock, { force: true });
    return false;
  }
}

/** A command that was killed has left its lock behind. */
function isHeld() {
  try {
    const owner = Number(readFileSync(lock, 'utf8'));
    // Just made, and not written yet.
    if (!owner) return true;
    process.kill(owner, 0);
    return true;
  } catch (error) {
    return error.code !== 'ESRCH';
  }
}
