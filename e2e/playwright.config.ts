import { defineConfig } from '@playwright/test';
import type { PhoneName } from './phone/readNatives';

const microphoneAndCamera = [
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
];

/** Journeys on phones, which run the phones' own scripts: see `handset.ts`. */
const onPhones = '**/*.phone.spec.ts';

const PATIENCE = 60_000;

export default defineConfig<{ os: PhoneName }>({
  testDir: '.',
  testMatch: '**/*.spec.ts',
  outputDir: '../test-results',
  fullyParallel: true,
  // Members often wait for each other, and leave the processor to other journeys meanwhile.
  workers: '75%',
  // A page that is slow on a busy machine is no fault; one that never comes is. Each wait gives up
  // before its journey does, so that a failure names it.
  timeout: 300_000,
  expect: { timeout: PATIENCE, toPass: { timeout: PATIENCE } },
  // When everything is broken, a few failures are enough.
  maxFailures: 10,
  reporter: 'list',
  projects: [
    { name: 'browser', testIgnore: onPhones },
    { name: 'android', testMatch: onPhones, use: { os: 'android' } },
    { name: 'ios', testMatch: onPhones, use: { os: 'ios' } },
  ],
  use: {
    actionTimeout: PATIENCE,
    navigationTimeout: PATIENCE,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'en-US',
    // Screens change at once, so that a step never meets two of them.
    reducedMotion: 'reduce',
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: process.env.ORLEM_CHROMIUM,
      args: [...microphoneAndCamera, '--disable-quic', '--disable-background-networking'],
    },
  },
});
