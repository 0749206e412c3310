/*
 * Drives `VoiceCell` over a mocked `playSound`, so fake time and hand-called callbacks decide how
 * far a sound has come. `press` finds a button by its current label, `pass` moves the clock inside
 * `act`, and `wave` collects the `pauseWave` commands that playback sends over the event bus.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { EventBus } from '@/core/EventBus';
import { loadStrings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import { playSound } from './playSound';
import { VoiceCell } from './VoiceCell';

jest.mock('./playSound');

/**
 * The duration of 4 matters: without `evenShort` the cell renders nothing for a second or less.
 */
const voice = (name: string) => ({ asset: { url: name }, duration: 4 });
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const press = (name: string, place = 0) =>
  fireEvent.click(screen.getAllByRole('button', { name })[place] as HTMLElement);

describe('a voice in a list', () => {
  const wave: string[] = [];
  const subscription = EventBus.addListener('pauseWave', (scenario) => wave.push(scenario));
  afterAll(() => subscription.remove());
  beforeAll(() => loadStrings('en'));
  beforeEach(() => {
    jest.useFakeTimers();
    // The reset also drops the return value, and `AudioManager` calls what `playSound` returns
    // when it releases a clip, so a function must be set again.
    jest
      .mocked(playSound)
      .mockReset()
      .mockReturnValue(() => {});
    // Emptied in place, because the listener above holds this same array.
    wave.length = 0;
  });
  afterEach(() => jest.useRealTimers());

  it('starts after half a second and gives way to the next', () => {
    render(
      <>
        <VoiceCell value={voice('A')} />
        <VoiceCell value={voice('B')} />
      </>,
    );
    press('Play');
    pass(499);
    expect(playSound).not.toHaveBeenCalled();
    pass(1);
    // A is labelled Stop by now, so the first button named Play is that of B.
    press('Play');
    pass(500);
    expect(jest.mocked(playSound).mock.calls.map(([url]) => url)).toEqual(['A', 'B']);
    expect(
      screen.getAllByRole('button').map((button) => button.getAttribute('aria-label')),
    ).toEqual(['Play', 'Stop']);
    // A pauses the wave, its end continues it, and B pauses it again.
    expect(wave).toEqual(['Pause', 'Continue', 'Pause']);
  });

  // The wait is 500 ms: hiding at 400 means no sound was ever requested and no command sent, while
  // at 900 the pause must be taken back.
  it.each([
    ['is hidden before it starts', 400, []],
    ['is hidden while it plays', 900, ['Pause', 'Continue']],
  ])('falls silent when it %s', (_, ms, told) => {
    const { rerender } = render(<VoiceCell value={voice('A')} visible />);
    press('Play');
    pass(ms);
    rerender(<VoiceCell value={voice('A')} visible={false} />);
    pass(5000);
    expect(screen.getByRole('button', { name: 'Play' })).toBeTruthy();
    expect(wave).toEqual(told);
  });

  it('can be called off while its sound is on the way', () => {
    render(<VoiceCell value={voice('A')} />);
    press('Play');
    pass(500);
    const isBusy = () => screen.getByRole('button').getAttribute('aria-busy');
    expect(isBusy()).toBe('true');
    // The first reported position, even 0, is what turns loading into playing.
    act(() => jest.mocked(playSound).mock.lastCall?.[1].onPosition(0));
    expect(isBusy()).toBe('false');
    press('Stop');
    press('Play');
    pass(500);
    press('Stop');
    expect(wave).toEqual(['Pause', 'Continue', 'Pause', 'Continue']);
  });

  it('comes to rest and says so when there is nothing to hear', () => {
    const say = jest.spyOn(Alerts, 'alert').mockReturnValue();
    render(<VoiceCell value={{ duration: 4 }} />);
    press('Play');
    pass(500);
    expect(screen.getByRole('button', { name: 'Play' })).toBeTruthy();
    expect(say).toHaveBeenCalledTimes(1);
  });
});
