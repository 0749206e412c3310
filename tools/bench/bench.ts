/*
 * Starts one backend and one browser, hands both to the chosen measurements one after another, and
 * prints the figures of each when it ends. The measurements share the backend's world, so they
 * must not run side by side. An error in one ends the whole run.
 */
import { chromium } from '@playwright/test';
import { startBackend } from '../../backend/server';
import { battery } from './battery';
import { coldStart } from './coldStart';
import { crowd } from './crowd';
import { foundMatch } from './foundMatch';
import type { Figures, Ground } from './ground';
import { liveRoom } from './liveRoom';
import { longChat } from './longChat';
import { roomMessages } from './roomMessages';
import { searchers } from './searchers';
import { taps } from './taps';
import { weakConnection } from './weakConnection';

/**
 * Chromium then offers a made-up microphone and grants it without a prompt, which nobody here
 * could answer.
 */
const microphone = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];

/** The measurements by name; each answers its figures. */
const benches: Record<string, (ground: Ground) => Promise<Figures>> = {
  'A cold start': coldStart,
  'A weak connection': weakConnection,
  'A tap': taps,
  'Partners found': foundMatch,
  'The battery': battery,
  '2,000 searchers at once': searchers,
  'A crowd of 300 members': crowd,
  'Live room, 50 messages a second': roomMessages,
  'A lively evening in a live room': liveRoom,
  'A chat of 5,000 messages': longChat,
};

/** All of them, or those whose names hold the word. */
async function measure(seconds: number, word = ''): Promise<void> {
  const { ORLEM_CHROMIUM: executablePath, ORLEM_APP_FOLDER: appFolder } = process.env;
  const backend = await startBackend({ port: 0, appFolder });
  const browser = await chromium.launch({ executablePath, args: microphone });
  for (const [name, bench] of Object.entries(benches)) {
    // Capitals do not matter: `room` chooses both measurements with a live room.
    if (!name.toLowerCase().includes(word.toLowerCase())) continue;
    console.log(`\n${name}`);
    const figures = await bench({ backend, browser, seconds });
    for (const [what, value] of Object.entries(figures)) {
      console.log(`${String(value).padStart(10)}  ${what}`);
    }
  }
  await browser.close();
}

// The seconds come first, so a word can only follow a number, as in `10 room`.
measure(Number(process.argv[2] ?? 60), process.argv[3])
  .catch((error) => {
    console.error(error);
    // `process.exit()` below takes over this code, so a failed run still ends with 1.
    process.exitCode = 1;
  })
  // The clients that wrote would go on for ever.
  .finally(() => process.exit());
