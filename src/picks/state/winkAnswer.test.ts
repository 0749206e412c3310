/*
 * Runs useWinkAnswer and useVoiceAnswer together, as a dialog for spoken answers would, and lets
 * the first attempt fail. The two cases differ only in what follows: the member presses again, or
 * openWishes settles what is pending. Either way one upload and one answer must be the result.
 */
import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { openWishes } from '@/core/openWishes';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { storage } from '@/platform/storage';
import { useVoiceAnswer } from './useVoiceAnswer';
import { useWinkAnswer } from './useWinkAnswer';

const mockAlert = jest.fn();
jest.mock('@/platform/alerts', () => ({ alert: (...words: string[]) => mockAlert(words[0]) }));
// Nothing is recorded here, so onRecordFinished never runs and can't clear the id of the upload.
jest.mock('@/media/recorder/useRecordBar', () => ({ useRecordBar: () => ({}) }));

beforeEach(() => {
  jest.clearAllMocks();
  // Returned so that jest waits for it; otherwise the second case could find the flag of the
  // first.
  return storage.remove('showWinkReplyDialog');
});

it.each(['pressed again', 'told of late'])(
  'keeps a spoken answer until it has arrived, and sends no part of it twice when %s',
  async (way) => {
    await loadStrings('en');
    const client = ApiClient.sharedInstance();
    const upload = jest.spyOn(client, 'uploadVoiceIntro').mockResolvedValue({ id: 5 } as never);
    const answers: object[] = [];
    const service = keyedService((answer: object) => void answers.push(answer));
    jest.spyOn(client, 'replyWink').mockImplementation(service.operation as never);
    const topic = { id: 3, title: 'Why?', answer_type: 'voice' } as const;
    session.user = Object.assign(new User(), { winkFemaleConfig: { enabled: true, topic } });
    const navigator = navigatorOf(1, 1);
    const close = jest.spyOn(navigator, 'dismissLightBox').mockImplementation();
    const { result } = renderHook(() => ({
      dialog: useWinkAnswer('WinkAnswerQuestion', navigator),
      voice: useVoiceAnswer(navigator),
    }));
    const submit = () =>
      act(async () => {
        const { dialog, voice } = result.current;
        // Two presses in one go: if both passed `once`, neither would find an id yet, and each
        // would upload.
        dialog.send(voice.send);
        dialog.send(voice.send);
      });
    const isDone = async () => [
      close.mock.calls.length,
      (await storage.get('showWinkReplyDialog')) !== null,
    ];

    service.line.push('lost', 'cut');
    await submit();
    const offline = 'Failed to connect to server';
    // One alert, the dialog still open and no flag stored, as arrive() has not run.
    expect([mockAlert.mock.calls, await isDone()]).toEqual([[[offline]], [0, false]]);
    await (way === 'told of late' ? act(openWishes.settle) : submit());
    expect(await isDone()).toEqual([1, true]);
    // Id 5 outlives the failed attempt, so pressing again skips the upload.
    expect(upload).toHaveBeenCalledTimes(1);
    expect(answers).toEqual([{ topic_id: 3, answer_type: 'voice', voice_id: 5 }]);
  },
);
