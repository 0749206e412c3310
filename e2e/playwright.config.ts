import { defineConfig } from '@playwright/test';

const microphoneAndCamera = [
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
];

const PATIENCE = 60_000;

export default defineConfig({
  testDir: '.',
  outputDir: '../test-results',
  fullyParallel: true,
  // A page that is slow on a busy machine is no fault; one that never comes is. Whatever a journey waits for
  // gives up before the journey does, so that a failure names it.
  timeout: 300_000,
  expect: { timeout: PATIENCE, toPass: { timeout: PATIENCE } },
  // Where everything is broken, nobody waits for each journey to say so.
  maxFailures: 10,
  reporter: 'list',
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
