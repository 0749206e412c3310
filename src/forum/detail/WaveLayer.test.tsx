/*
 * Replaces the browser view by plain text, so that the text of the container tells whether the
 * live is mounted while a call starts and ends.
 */
import { act, render } from '@testing-library/react';
import { EventBus } from '@/core/EventBus';
import { takeCallStep } from '@/core/session/callState';
import { WaveScenario } from '@/media/WaveScenario';
import { tellListening } from './listening';
import WaveLayer from './WaveLayer';

jest.mock('./components/WaveBrowserView', () => ({ WaveBrowserView: () => 'a live' }));

it('keeps a live silent during a call, also when a voice message ends meanwhile', () => {
  const { container } = render(<WaveLayer />);
  act(() => tellListening({ url: 'https://wave.example/lives/7' }));
  expect(container.textContent).toContain('a live');
  act(() => void takeCallStep('startCall'));
  // A finished voice message asks the live to continue. The call still goes on, so the layer has
  // to drop this event.
  act(() => EventBus.emit('pauseWave', WaveScenario.Continue));
  expect(container.textContent).toBe('');
  act(() => void takeCallStep('endCall'));
  expect(container.textContent).toContain('a live');
});
