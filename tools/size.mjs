// npm run size: what a browser loads until the first screen stands, compressed.
import { findChromium } from './chromium.mjs';
import { start } from './run.mjs';
import { setUp, webApps } from './setup.mjs';

const LIMIT_KB = 300;

await setUp({ webApp: 'product' });
const executablePath = await findChromium();
// Loaded here because a fresh clone has no packages before the set-up.
const { chromium } = await import('@playwright/test');

/**
 * Port 0 lets the system pick a free port, so the address is known only from what the backend
 * prints, and stdout has to be a pipe.
 */
const backend = start('tsx', ['backend/main.ts'], {
  env: { ORLEM_APP_FOLDER: webApps.product.folder, ORLEM_PORT: '0' },
  stdio: ['ignore', 'pipe', 'inherit'],
});
const origin = await new Promise((resolve) => {
  backend.stdout.on('data', (data) => {
    const address = String(data).match(/https?:\/\/[^\s/]+/)?.[0];
    if (address) resolve(address);
  });
});

const browser = await chromium.launch({ executablePath });
const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
// Waits until requests have ceased, so scripts that the first ones load count too.
await page.goto(origin, { waitUntil: 'networkidle' });
/**
 * encodedBodySize is the size before decompression. Scripts written into the page itself are no
 * resources and don't count.
 */
const scripts = await page.evaluate(() =>
  performance
    .getEntriesByType('resource')
    .filter(({ name }) => name.endsWith('.js'))
    .map(({ name, encodedBodySize }) => ({ name: name.split('/').pop(), size: encodedBodySize })),
);
await browser.close();
backend.kill();

const kb = (bytes) => (bytes / 1000).toFixed(1).padStart(8);
const total = scripts.reduce((sum, { size }) => sum + size, 0);
for (const { name, size } of scripts.sort((a, b) => b.size - a.size))
  console.log(`${kb(size)} KB  ${name}`);
console.log(`${kb(total)} KB  of at most ${LIMIT_KB} KB`);
// A total of 0 means that nothing was measured, so it fails as well; exactly 300000 bytes still
// pass.
if (total === 0 || total > LIMIT_KB * 1000) {
  console.error(
    '\nThe first screen loads too much script. Load what it does not need when it is first used.',
  );
  process.exit(1);
}
