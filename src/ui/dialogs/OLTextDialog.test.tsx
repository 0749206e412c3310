/*
 * Drives the text dialog from its builder to its buttons, on the simulated phone of `startPhone`.
 * `open` shows a dialog with the default "Rain" and the tail "?", waits for `OPENING_MS` and
 * returns the mock behind "Send". The tests then type and press, and compare the pairs of current
 * and initial text that the actions receive.
 */
import { fireEvent, screen } from '@testing-library/react';
import { Alerts } from './Alerts';
import { OPENING_MS } from './LightBoxBuilder';
import { TextDialogBuilder } from './TextDialogBuilder';
import { pass, press, startPhone } from './testPhone';

describe('a text dialog', () => {
  afterEach(() => jest.useRealTimers());

  const field = () => screen.getByRole('textbox') as HTMLInputElement;
  const type = (value: string) => fireEvent.change(field(), { target: { value } });

  // `compose` runs after the common settings and before `show`, so a test can add to them or
  // replace them.
  async function open(compose: (dialog: TextDialogBuilder) => TextDialogBuilder) {
    const send = jest.fn();
    const dialog = new TextDialogBuilder(await startPhone())
      .setHeader('Topic')
      .setTextInputDefaultValue('Rain')
      .setTailValue('?')
      .addAction({ text: 'Send', cantNull: true, onPress: send });
    compose(dialog).show();
    await pass(OPENING_MS);
    return send;
  }

  it('passes the text on as it stands, at first without what was only shown', async () => {
    const send = await open((dialog) => dialog);
    expect(field().value).toBe('Rain?');
    press('Send');
    expect(send.mock.calls).toEqual([['Rain', 'Rain']]);
  });

  // The return key restores the default only in a single-line field, hence `setMultiline(false)`.
  // The tail does not come back with it.
  it('refuses an empty text where one is needed, and brings the first one back at return', async () => {
    const send = await open((dialog) => dialog.setMultiline(false));
    type('');
    press('Send');
    expect(send).not.toHaveBeenCalled();
    fireEvent.keyDown(field(), { key: 'Enter' });
    press('Send');
    expect(send.mock.calls).toEqual([['Rain', 'Rain']]);
  });

  it('wakes its single button when something has been typed', async () => {
    const send = jest.fn();
    await open((dialog) => dialog.addSingleAction({ text: 'Go', onPress: send }));
    // The field holds "Rain" by default, but nothing has been typed, so this press must do
    // nothing.
    press('Go');
    type('Snow');
    // Emptying the field puts the button to sleep again, although something was typed before.
    type('');
    press('Go');
    expect(send).not.toHaveBeenCalled();
    type('Snow');
    press('Go');
    expect(send.mock.calls).toEqual([['Snow', 'Rain']]);
  });

  it.each([
    [undefined, 20],
    [254, 254],
  ])('prompts for a short line unless told otherwise: %s', async (maxLength, expected) => {
    const confirm = jest.fn();
    const navigator = await startPhone();
    Alerts.prompt('Mail', 'Which one?', 'Save', confirm, navigator, maxLength);
    await pass(OPENING_MS);
    expect(field().maxLength).toBe(expected);
    press('Save');
    // A prompt has no default text here, so both arguments are empty, and its button works with an
    // empty field.
    expect(confirm).toHaveBeenCalledWith('', '');
  });
});
