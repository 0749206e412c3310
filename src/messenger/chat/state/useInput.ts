/*
 * Holds what the member is composing, either text or a recording, and the actions around it.
 * Sending, opening an accessory and choosing a picture all ask the gates first. Text then goes
 * straight to the model, while a recording is sent by the recorder. Opening the recorder puts the
 * accessory away.
 */
import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { useBackHandler } from '@/core/useBackHandler';
import { useDraft } from '@/core/useDraft';
import { useOneAtATime } from '@/core/useOneAtATime';
import { pickImage } from '@/media/pictures/dialogs';
import { showAddPictureActionSheet } from '@/media/pictures/pick';
import { isIOS } from '@/platform/os';
import { useChat } from '../ChatContext';
import type { Accessory } from '../components/Accessories';
import { useGates } from './useGates';
import { useRecorder } from './useRecorder';

/** The member's input until it is sent. */
export function useInput(accessory: Accessory, setAccessory: (accessory: Accessory) => void) {
  const { model, navigator } = useChat();
  const passes = useGates();
  const { once } = useOneAtATime();
  const field = useRef<TextInput>(null);
  const [text, setText] = useDraft(`${model.room.kind} ${model.room.id}`);
  const recorder = useRecorder(() => setAccessory('none'));
  const isRecording = recorder.action !== undefined;
  // `isRecording` belongs to the current render, so it still tells whether there was a recording
  // after `close()` has run.
  useBackHandler(() => {
    recorder.close();
    return isRecording;
  });
  useEffect(() => {
    if (accessory !== 'none') field.current?.blur();
  }, [accessory]);

  return {
    field,
    text,
    setText,
    recorder,
    isRecording,
    canSend: isRecording || text.trim().length > 0,

    send: () =>
      void once(async () => {
        const written = text.trim();
        // Text of spaces alone trims to nothing and ends here, before a gate could open a screen.
        if (!isRecording && !written) return;
        const isOpen = await passes('verification', 'premium', 'hostPrice', 'starPremium');
        // A closed gate ends the recording. Written text stays in the field, which is cleared only
        // after sending.
        if (!isOpen) return recorder.close();
        if (isRecording) return recorder.send();
        model.sendTextMessage(written);
        setText('');
        field.current?.focus();
      }),
    async toggle(kind: Accessory) {
      const gates = kind === 'sticker' ? (['hostPrice'] as const) : [];
      if (!(await passes('verification', ...gates))) return;
      setAccessory(accessory === kind ? 'none' : kind);
      // `accessory` is still the value from before the press, so this agrees with the choice made
      // one line above.
      if (accessory === kind) field.current?.focus();
    },
    async choosePicture() {
      if (!(await passes('verification'))) return;
      setAccessory('none');
      const choose = (picture: string | null) => picture && model.sendPicture(picture);
      if (isIOS) pickImage(choose);
      else showAddPictureActionSheet(navigator, choose);
    },
  };
}
