import { defineConfig } from '@playwright/test';

const microphoneAndCamera = [
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
];

export default defineConfig({
  testDir: '.',
  outputDir: '../test-results',
  fullyParallel: true,
  workers: process.env.CI ? 4 : undefined,
  timeout: 60_000,
  // A page that is slow on a busy machine is no fault; one that never comes is.
  expect: { timeout: 15_000 },
  reporter: 'list',
  use: {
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
