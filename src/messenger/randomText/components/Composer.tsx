/*
 * Holds the draft of a text message and hands it, trimmed, to the caller when it is sent from the
 * field or the button. The draft is then emptied without waiting for any result.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { HomeStrip, InputBar, InputPlace } from '@/ui/InputBar';
import { MessageField } from '@/ui/MessageField';
import { SendButton } from '@/ui/SendButton';

/** Strangers can only send text. */
export function Composer({ onSend }: { onSend: (text: string) => void }) {
  const field = useRef<TextInput>(null);
  const [text, setText] = useState('');
  const written = text.trim();
  function send() {
    // The field can ask to send while the button is not ready, so blank text is stopped here.
    if (!written) return;
    onSend(written);
    setText('');
    // Pressing the button may take the focus from the field; giving it back lets the member go on
    // typing.
    field.current?.focus();
  }
  return (
    <>
      <InputBar>
        <InputPlace>
          <MessageField
            ref={field}
            value={text}
            onChangeText={setText}
            onSend={send}
            placeholder={Strings.sendMessagePlaceHolder}
          />
        </InputPlace>
        <SendButton isReady={written.length > 0} onPress={send} />
      </InputBar>
      <HomeStrip />
    </>
  );
}
