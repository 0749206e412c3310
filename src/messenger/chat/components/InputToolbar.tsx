import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, type TextInput } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ChatRoomBtn } from '@/core/tracking/ButtonNames';
import { useBackHandler } from '@/core/useBackHandler';
import { useDraft } from '@/core/useDraft';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { pickImage } from '@/media/pictures/dialogs';
import { showAddPictureActionSheet } from '@/media/pictures/pick';
import { isIOS } from '@/platform/os';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { GlyphName } from '@/ui/IconSelection';
import { InputBar, InputPlace, InputTool } from '@/ui/InputBar';
import { MessageField } from '@/ui/MessageField';
import { SendButton } from '@/ui/SendButton';
import { textStyles } from '@/ui/textStyles';
import { useChat } from '../ChatContext';
import { useGates } from '../state/useGates';
import { useRecorder } from '../state/useRecorder';
import { Accessories, type Accessory } from './Accessories';
import { ChatVoiceRecorder } from './ChatVoiceRecorder';
import { type Hold, VoiceButton } from './VoiceButton';

interface InputToolbarProps {
  accessory: Accessory;
  setAccessory: (accessory: Accessory) => void;
  buttonClickEvent: (button: string) => void;
}

const holdTexts = { held: 'leaveRecord', willCancel: 'releaseRecord' } as const;

/** Where the member writes, speaks, and chooses stickers, pictures and presents. */
export function InputToolbar({ accessory, setAccessory, buttonClickEvent }: InputToolbarProps) {
  const { model, navigator, isStar, isClan, isLocked } = useChat();
  const { other, invalidChat: isOff } = model.use();
  const passes = useGates();
  const field = useRef<TextInput>(null);
  const [text, setText] = useDraft(`${model.room.kind} ${model.room.id}`);
  const [isTyping, setTyping] = useState(false);
  const recorder = useRecorder(() => setAccessory('none'));
  const isRecording = recorder.action !== undefined;
  const [hold, setHold] = useState<Hold>('none');
  useBackHandler(() => {
    recorder.close();
    return isRecording;
  });
  const user = useUser();
  const mayWrite = Boolean(user?.enableTextMessage || user?.membership?.is_premium);

  useEffect(() => {
    if (accessory !== 'none') field.current?.blur();
  }, [accessory]);

  function send() {
    const written = text.trim();
    if (!isRecording && !written) return;
    if (!passes('verification', 'premium', 'hostPrice', 'starPremium')) return recorder.close();
    if (isRecording) return recorder.send();
    model.sendTextMessage(written);
    setText('');
    field.current?.focus();
  }

  function toggle(kind: Accessory) {
    if (!passes('verification', ...(kind === 'sticker' ? (['hostPrice'] as const) : []))) return;
    setAccessory(accessory === kind ? 'none' : kind);
    if (accessory === kind) field.current?.focus();
  }
  function choosePicture() {
    if (!passes('verification')) return;
    setAccessory('none');
    const choose = (picture: string | null) => picture && model.sendPicture(picture);
    if (isIOS) pickImage(choose);
    else showAddPictureActionSheet(navigator, choose);
  }
  async function offerUpgrade() {
    (await catalog()).showUpgradeDialog(
      navigator,
      Strings.upgradePremiumTitle,
      Strings.upgradePremiumMessageDesc,
      [Strings.cancel, Strings.ok],
    );
  }

  const { enable_message, message_price = 0 } = user?.premiumChatConfig ?? {};
  const placeholder =
    isStar && other?.isAngel && enable_message
      ? Strings.formatString(Strings.chatroomViewV2_angelMessagePlaceHolder, message_price)
      : Strings.sendMessagePlaceHolder;
  const canSend = isRecording || text.trim().length > 0;
  const offersPresent = other?.isAngel && !isRecording && !isTyping && !canSend;
  const tool = (icon: GlyphName, label: string, onPress: () => void, isOn = false) => (
    <InputTool icon={icon} label={label} isOn={isOn} disabled={isOff} onPress={onPress} />
  );

  return (
    <>
      <InputBar isRecording={isRecording}>
        {!isClan && !isLocked && (
          <VoiceButton
            isOpen={isRecording}
            hold={hold}
            disabled={isOff}
            onToggle={recorder.toggle}
            onSend={() => (isRecording ? send() : recorder.close())}
            onHold={setHold}
          />
        )}
        <InputPlace isRecording={isRecording}>
          {recorder.action !== undefined ? (
            <>
              <ChatVoiceRecorder action={recorder.action} onRecordFinished={recorder.finish} />
              {hold !== 'none' && (
                <Text numberOfLines={2} style={[textStyles.caption, styles.prompt]}>
                  {Strings[holdTexts[hold]]}
                </Text>
              )}
            </>
          ) : mayWrite ? (
            <MessageField
              ref={field}
              value={text}
              onChangeText={setText}
              onSend={send}
              placeholder={placeholder}
              editable={!isOff}
              onFocus={() => {
                setTyping(true);
                setAccessory('none');
              }}
              onBlur={() => setTyping(false)}
            />
          ) : (
            <Pressable role="button" onPress={offerUpgrade} style={styles.upgrade}>
              <Text style={[textStyles.body, styles.placeholder]}>
                {Strings.sendMessagePlaceHolder}
              </Text>
            </Pressable>
          )}
          {!isRecording &&
            !isLocked &&
            tool(
              'icon_sticker',
              Strings.stickers,
              () => toggle('sticker'),
              accessory === 'sticker',
            )}
        </InputPlace>
        {user?.enableImageMessage &&
          !isRecording &&
          !isClan &&
          !isLocked &&
          !text &&
          tool('icon_image', Strings.picture, choosePicture)}
        {offersPresent ? (
          tool(
            'icon_gift',
            Strings.chatroomViewClanSendGiftAction,
            () => {
              buttonClickEvent(ChatRoomBtn.OpenPresentList);
              toggle('present');
            },
            accessory === 'present',
          )
        ) : (
          <SendButton isReady={canSend} disabled={isOff} isVoice={isRecording} onPress={send} />
        )}
      </InputBar>
      <Accessories
        open={accessory}
        close={() => setAccessory('none')}
        buttonClickEvent={buttonClickEvent}
      />
    </>
  );
}

const { space, touch, text: textColor } = getTheme();
const styles = StyleSheet.create({
  prompt: { flexShrink: 1, color: 'white' },
  upgrade: { flex: 1, minHeight: touch, justifyContent: 'center', paddingHorizontal: space.m },
  placeholder: { color: textColor.quiet },
});
