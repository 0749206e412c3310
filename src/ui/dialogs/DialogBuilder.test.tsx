/*
 * Runs dialogs and action sheets on a simulated phone, from the builder to the buttons on the
 * screen. `startPhone` gives each test a fresh navigator, `pass` moves the time on, and callbacks
 * write their names into `steps`, so that a test can compare what ran and in which order. The
 * first tests look at one dialog; the group at the end covers how several wait for, replace or
 * close one another.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { reportAppEvent } from '@/core/tracking/reportEvent';
import { pressBack } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheetBuilder } from './ActionSheetBuilder';
import { DialogBuilder } from './DialogBuilder';
import type { DialogSettings } from './DialogSettings';
import { OPENING_MS } from './LightBoxBuilder';
import { buttons, isOpen, pass, press, startPhone } from './testPhone';

jest.mock('@/core/tracking/reportEvent');

describe('a dialog', () => {
  let navigator: Navigator;
  let steps: string[];
  beforeEach(async () => {
    navigator = await startPhone();
    steps = [];
  });
  // Timers are global to the test file, so the real ones are put back even after a failed test.
  afterEach(() => jest.useRealTimers());

  // Makes a callback that notes its name when it runs; the name is not noted while the dialog is
  // being built.
  const step = (name: string) => () => void steps.push(name);
  const build = (title: string) => new DialogBuilder(navigator).setTitle(title);
  // Waits for the opening time as well, because `show` alone doesn't put the dialog on the screen
  // yet.
  const open = async (settings: DialogSettings) => {
    new DialogBuilder(navigator, settings).show();
    await pass(OPENING_MS);
  };

  // A list always fills a pair, so a lone A gets OK beside it, while a single action replaces only
  // the first button: an empty one and B, followed by C, give C and B.
  it.each<[string, (dialog: DialogBuilder) => DialogBuilder, string[]]>([
    ['none', (dialog) => dialog, ['OK']],
    ['one', (dialog) => dialog.addAction({ text: 'A' }), ['A']],
    ['a list of one', (dialog) => dialog.addActions([{ text: 'A' }]), ['A', 'OK']],
    [
      'a new first',
      (dialog) => dialog.addActions([{}, { text: 'B' }]).addAction({ text: 'C' }),
      ['C', 'B'],
    ],
    ['a single', (dialog) => dialog.addAction({ text: 'A' }).addSingleAction({ cta: 'S' }), ['S']],
    ['a row switched off', (dialog) => dialog.setNoButton(true), []],
  ])('has the buttons it was given: %s', async (_, add, expected) => {
    add(build('Hello')).show();
    await pass(OPENING_MS);
    expect(buttons()).toEqual(expected);
  });

  it.each([{ title: 'Hello' }, { message: 'Hello' }])(
    'asks once, however fast the second press follows, and an offer is left by the way back: %o',
    async (words) => {
      const leave = { hasCross: true, onClose: step('left') };
      // Both dialogs are requested before any time passes, like a double press. Their words are
      // the same, in the title or in the message.
      for (const press of ['first', 'second'])
        new DialogBuilder(navigator, { ...words, ...leave })
          .setReplacedCallback(step(`${press} replaced`))
          .show();
      await pass(OPENING_MS);
      fireEvent.keyDown(document.body, { key: 'Escape' });
      await pass(10_000);
      // Only the first opener hears that it was replaced. 'left' appears once, and after ten more
      // seconds no second copy has come up.
      expect([isOpen('Hello'), steps]).toEqual([false, ['first replaced', 'left']]);
    },
  );

  it('opens a sheet of actions once, however fast the second press follows', async () => {
    const ask = () =>
      new ActionSheetBuilder(navigator)
        .addOptions([{ text: 'Share' }])
        .setCancelable(true)
        .show();
    for (const press of [ask, ask]) press();
    await pass(OPENING_MS);
    fireEvent.keyDown(document.body, { key: 'Escape' });
    // A second sheet waiting behind the first would have opened by now and would still show its
    // row.
    await pass(10_000);
    expect(screen.queryByText('Share')).toBeNull();
  });

  it('closes, reports the press and tells what was chosen', async () => {
    const onPress = jest.fn();
    build('Hello')
      .setDialogName('Greeting')
      .setCheckboxContent('Always')
      .setOptionList([{ text: 'Tea' }, { text: 'Coffee' }])
      .setDismissCallback(step('closed'))
      .addActions([{}, { text: 'Go', buttonName: 'Go', onPress }])
      .show();
    await pass(OPENING_MS);
    // The box starts out checked, so this one click leads to `checked: false` below.
    fireEvent.click(screen.getByRole('checkbox', { name: 'Always' }));
    // The space key selects a focused option; Coffee is the second row and therefore index 1.
    fireEvent.keyDown(screen.getByRole('radio', { name: 'Coffee' }), { key: ' ' });
    const go = screen.getByRole('button', { name: 'Go' });
    fireEvent.click(go);
    // The second click must do nothing: the dialog closes once and the action runs once.
    fireEvent.click(go);
    expect(steps).toEqual(['closed']);
    expect(onPress.mock.calls).toEqual([[{ checked: false, seletedIndex: 1 }]]);
    expect(reportAppEvent).toHaveBeenCalledWith('ButtonClick', {
      button_name: 'Go',
      screen_name: 'Dialog',
      dialog_name: 'Greeting',
    });
  });

  // A cancelable dialog closes on the back key, any other stays open. In both cases neither the
  // action nor the close callback runs.
  it.each([
    [true, false],
    [false, true],
  ])('answers the back key only when cancelable: %s', async (cancelable, staysOpen) => {
    const actions = [{ text: 'A', onPress: step('A') }];
    await open({ title: 'Hello', cancelable, actions, onClose: step('close') });
    // `void` keeps the result of `pressBack` from `act`, which would wait for a promise if it were
    // given one.
    act(() => void pressBack());
    expect(isOpen('Hello')).toBe(staysOpen);
    expect(steps).toEqual([]);
  });

  it('counts down, then closes and runs the first action and the close action', async () => {
    await open({
      subTitle: '{0} seconds',
      dismissCountDown: 10,
      confirmCountDown: 1,
      actions: [{ onPress: step('first') }],
      onClose: step('close'),
    });
    const shown: string[] = [];
    // Eleven readings, the first before any second has passed. The wait after the last reading
    // lets the countdown run out.
    for (let second = 0; second <= 10; second += 1) {
      shown.push(screen.getByText(/seconds/).textContent ?? '');
      await pass(1000);
    }
    // `parseFloat` takes the number from the start of '10 seconds' and ignores the index that
    // `map` adds. The 10 is read twice, then each second takes one off.
    expect(shown.map(Number.parseFloat)).toEqual([10, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1]);
    expect(steps).toEqual(['first', 'close']);
  });

  it('drops the countdown with the first press', async () => {
    await open({ dismissCountDown: 2, actions: [{ text: 'A', onPress: step('A') }] });
    press('A');
    // Far longer than the countdown of 2 seconds, so a timer still running would have added a
    // second 'A'.
    await pass(9000);
    expect(steps).toEqual(['A']);
  });

  describe('with others', () => {
    it('comes after the one that was asked for at the same time', async () => {
      build('First').addAction({ text: 'Next' }).show();
      // This one would run out after a second, but it is still waiting behind the first. Nine
      // seconds later nothing has been noted, so its countdown starts only when it opens.
      build('Second').setDismissCountDown(1).addCloseButtonAction(step('second ran out')).show();
      await pass(9000);
      expect([isOpen('First'), isOpen('Second'), steps]).toEqual([true, false, []]);
      press('Next');
      await pass(1000);
      expect([isOpen('First'), isOpen('Second')]).toEqual([false, true]);
      await pass(2000);
      expect(steps).toEqual(['second ran out']);
    });

    it('comes for each of two partners who are found together', async () => {
      const answer = { title: 'Hello', singleAction: { text: 'Answer' } };
      // The words are identical and only `about` differs. That is enough to keep the second from
      // counting as a repeated press, so it opens after the first is answered.
      for (const about of [1, 2]) new DialogBuilder(navigator, { ...answer, about }).show();
      await pass(OPENING_MS);
      press('Answer');
      await pass(1000);
      expect(isOpen('Hello')).toBe(true);
    });

    it('lets what follows from a press go first', async () => {
      // This dialog is requested by the press itself, later than 'Elsewhere', and yet it opens
      // before it.
      const follow = () => void build('Follows').addAction({ text: 'Done' }).show();
      build('First').addAction({ text: 'Next', onPress: follow }).show();
      build('Elsewhere').show();
      await pass(1000);
      press('Next');
      await pass(5000);
      expect([isOpen('Follows'), isOpen('Elsewhere')]).toEqual([true, false]);
      press('Done');
      await pass(1000);
      expect(isOpen('Elsewhere')).toBe(true);
    });

    it('takes the place of the open one, whose opener hears of it', async () => {
      build('First')
        .setDismissCountDown(3)
        .setDismissCallback(step('dismissed'))
        .addAction({ onPress: step('answered') })
        .setReplacedCallback(step('replaced'))
        .show();
      // The first dialog must be open by the time the second is requested. Requested together, as
      // in the test above, the second would wait instead of taking its place.
      await pass(1000);
      act(() => void build('Second').show());
      await pass(9000);
      // The nine seconds exceed the first dialog's countdown of 3, yet neither its action nor its
      // dismiss callback has run: a replaced dialog reports nothing but the replacement.
      expect([isOpen('First'), isOpen('Second'), steps]).toEqual([false, true, ['replaced']]);
    });

    it('is closed by its own opener only, also before it has opened', async () => {
      const first = build('First').show();
      // Closed before its opening time has passed, so it must never appear.
      first.dismiss();
      const second = build('Second').show();
      await pass(OPENING_MS);
      // The first builder's dialog is gone, and its `dismiss` must not hit the one that is open
      // now.
      first.dismiss();
      expect([isOpen('First'), isOpen('Second')]).toEqual([false, true]);
      act(() => second.dismiss());
      expect(isOpen('Second')).toBe(false);
    });
  });
});
