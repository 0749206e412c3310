import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { storage } from '@/platform/storage';
import { useVoiceAnswer } from './useVoiceAnswer';
import { useWinkAnswer } from './useWinkAnswer';

const mockAlert = jest.fn();
jest.mock('@/platform/alerts', () => ({ alert: (...words: string[]) => mockAlert(words[0]) }));
jest.mock('@/media/recorder/useRecordBar', () => ({ useRecordBar: () => ({}) }));

it('keeps a spoken answer until it has arrived, and sends no part of it twice', async () => {
  const client = ApiClient.sharedInstance();
  const upload = jest.spyOn(client, 'uploadVoiceIntro').mockResolvedValue({ id: 5 } as never);
  const reply = jest
    .spyOn(client, 'replyWink')
    .mockRejectedValueOnce(new ServerError({ message: 'Offline', answered: false }));
  reply.mockResolvedValue({});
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
      dialog.send(voice.send);
      dialog.send(voice.send);
    });
  const isDone = async () => [
    close.mock.calls.length,
    (await storage.get('showWinkReplyDialog')) !== null,
  ];

  await submit();
  expect([mockAlert.mock.calls, await isDone()]).toEqual([[['Offline']], [0, false]]);
  await submit();
  expect(await isDone()).toEqual([1, true]);
  expect([upload.mock.calls.length, reply.mock.calls.at(-1)]).toEqual([
    1,
    [{ topic_id: 3, answer_type: 'voice', voice_id: 5 }],
  ]);
});
