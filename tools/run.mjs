import { spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
const bin = fileURLToPath(new URL('../node_modules/.bin/', import.meta.url));

/** Says in one sentence what to do, and ends. */
export function giveUp(sentence) {
  console.error(`\n${sentence}`);
  process.exit(1);
}

/** A command that gives up ends those that it has started. */
const running = new Set();
process.on('exit', () => {
  for (const child of running) child.kill();
});

/** Starts a command in the project's folder; installed packages' commands go by their bare names. */
export function start(command, args = [], { env, ...options } = {}) {
  const child = spawn(command, args, {
    cwd: root,
    stdio: 'inherit',
    ...options,
    env: { ...process.env, PATH: `${bin}:${process.env.PATH}`, EXPO_NO_TELEMETRY: '1', ...env },
  });
  running.add(child);
  child.on('exit', () => running.delete(child));
  return child;
}

/** Runs a command to its end and answers its exit code. */
export function run(command, args, options) {
  return new Promise((resolve) => {
    const child = start(command, args, options);
    child.on('error', () => resolve(127));
    child.on('exit', (code, signal) => resolve(signal ? 1 : code));
  });
}

/** Runs a command that can't fail, and answers what it prints. */
export async function read(command, args, options) {
  const child = start(command, args, { ...options, stdio: ['ignore', 'pipe', 'inherit'] });
  const parts = await child.stdout.toArray();
  return Buffer.concat(parts).toString();
}

/** Like `run`, but shows the command's output only when it fails. */
export async function runQuietly(command, args, options) {
  const output = [];
  const code = await new Promise((resolve) => {
    const child = start(command, args, { ...options, stdio: ['ignore', 'pipe', 'pipe'] });
    child.stdout.on('data', (data) => output.push(data));
    child.stderr.on('data', (data) => output.push(data));
    child.on('error', () => resolve(127));
    child.on('exit', (exitCode, signal) => resolve(signal ? 1 : exitCode));
  });
  if (code !== 0) process.stderr.write(Buffer.concat(output));
  return code;
}
