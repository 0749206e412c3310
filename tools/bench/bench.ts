import { chromium } from '@playwright/test';
import { startBackend } from '../../backend/server';
import { foundMatch } from './foundMatch';
import { longChat } from './longChat';
import { roomMessages } from './roomMessages';

/** What is measured, by name; each answers its figures. */
const benches = {
  'Live room, 50 messages a second': roomMessages,
  'Five partners found': foundMatch,
  'A chat of 5,000 messages': longChat,
};

async function measure(seconds: number): Promise<void> {
  const { ORLEM_CHROMIUM: executablePath, ORLEM_APP_FOLDER: appFolder } = process.env;
  const backend = await startBackend({ port: 0, appFolder });
  const browser = await chromium.launch({ executablePath });
  for (const [name, bench] of Object.entries(benches)) {
    console.log(`\n${name}`);
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    const figures = await bench({ backend, page, seconds });
    for (const [what, value] of Object.entries(figures)) {
      console.log(`${String(value).padStart(10)}  ${what}`);
    }
  }
  await browser.close();
}

measure(Number(process.argv[2] ?? 60))
  .catch((error) => {
    console.error(error);
    process.exitCode = 1;
  })
  // The clients that wrote would go on for ever.
  .finally(() => process.exit());
