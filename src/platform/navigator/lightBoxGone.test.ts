/*
 * Drives the lightbox movement count through the real navigator under fake timers and checks when
 * `lightBoxGone` lets a sheet open. `sheet` starts a wait, lets 500 ms pass and returns a reader
 * of its state, so one wait can be checked again later.
 */
import { lightBoxGone, screensStand } from './lightBoxGone';
import { startSingleScreen, topNavigator } from './navigator';

// `lightBoxGone` waits only where `isIOS` is true; otherwise it resolves at once and the two waits
// below would fail.
jest.mock('../os', () => ({ isIOS: true, isAndroid: false }));

it('keeps an iPhone’s own sheets waiting while a dialog comes or goes, and not for ever', async () => {
  jest.useFakeTimers();
  startSingleScreen({ screen: 'views.Main' });
  const sheet = async () => {
    let isOpen = false;
    void lightBoxGone().then(() => {
      isOpen = true;
    });
    await jest.advanceTimersByTimeAsync(500);
    return () => isOpen;
  };
  expect((await sheet())()).toBe(true);

  // Closed while it is still opening: the phone reports both movements.
  const close = topNavigator().showLightBox({ screen: 'views.Dialog' } as never);
  close();
  const isOpen = await sheet();
  screensStand();
  await jest.advanceTimersByTimeAsync(0);
  expect(isOpen()).toBe(false);
  // Opening and closing counted two movements, so the first report leaves one and only this second
  // one releases the wait.
  screensStand();
  await jest.advanceTimersByTimeAsync(0);
  expect(isOpen()).toBe(true);

  topNavigator().showLightBox({ screen: 'views.Dialog' } as never)();
  // No report comes this time. The limit of 1000 ms runs from the close, so the sheet still waits
  // after 500 ms and opens after the next 500.
  const isOpenAnyway = await sheet();
  expect(isOpenAnyway()).toBe(false);
  await jest.advanceTimersByTimeAsync(500);
  expect(isOpenAnyway()).toBe(true);
  jest.useRealTimers();
});
