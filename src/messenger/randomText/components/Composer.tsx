import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { getTheme, PaddingBottom } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { MessageField } from '@/ui/MessageField';
import { SendButton } from '@/ui/SendButton';

/** Strangers have words only. */
export function Composer({ onSend }: { onSend: (text: string) => void }) {
  const field = useRef<TextInput>(null);
  const [text, setText] = useState('');
  const written = text.trim();
  function send() {
    if (!written) return;
    onSend(written);
    setText('');
    field.current?.focus();
  }
  return (
    <View style={styles.bar}>
      <View style={styles.field}>
        <MessageField
          ref={field}
          value={text}
          onChangeText={setText}
          onSend={send}
          placeholder={Strings.sendMessagePlaceHolder}
        />
      </View>
      <SendButton isReady={written.length > 0} onPress={send} />
    </View>
  );
}

const { space, surface, touch } = getTheme();
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    padding: space.s,
    paddingBottom: Math.max(space.s, PaddingBottom - space.l),
  },
  field: {
    flex: 1,
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 22,
    backgroundColor: surface.fill,
  },
});
