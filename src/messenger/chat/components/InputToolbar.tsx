/*
 * Lays out the writing controls in one row, with the panels for stickers and presents beneath it.
 * The draft, the recording and the sending live in useInput, while this component keeps only the
 * focus of the field and the state of a held voice button. The parent owns which panel is open, so
 * changes to it go out through setAccessory and come back as a prop. The room's state, the user's
 * rights and the recording then decide which controls are present.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ChatRoomBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Pressable } from '@/platform/pressable';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { GlyphName } from '@/ui/IconSelection';
import { InputBar, InputPlace, InputTool } from '@/ui/InputBar';
import { MessageField } from '@/ui/MessageField';
import { SendButton } from '@/ui/SendButton';
import { textStyles } from '@/ui/textStyles';
import { useChat } from '../ChatContext';
import { useInput } from '../state/useInput';
import { Accessories, type Accessory } from './Accessories';
import { ChatVoiceRecorder } from './ChatVoiceRecorder';
import { type Hold, VoiceButton } from './VoiceButton';

interface InputToolbarProps {
  accessory: Accessory;
  setAccessory: (accessory: Accessory) => void;
  buttonClickEvent: (button: string) => void;
}

/**
 * There is no text for 'none', so the hold must be checked against it before the lookup.
 */
const holdTexts = { held: 'leaveRecord', willCancel: 'releaseRecord' } as const;

/** The controls to write, speak, and choose stickers, pictures and presents. */
export function InputToolbar({ accessory, setAccessory, buttonClickEvent }: InputToolbarProps) {
  const { model, isClan, isLocked } = useChat();
  // An invalid chat keeps its controls in place but disables them.
  const { other, invalidChat: isOff } = model.use();
  const input = useInput(accessory, setAccessory);
  const { recorder, isRecording, canSend, send, toggle } = input;
  const [isTyping, setTyping] = useState(false);
  const [hold, setHold] = useState<Hold>('none');
  const user = useUser();
  // Either the text right or a premium membership opens the field. Recording isn't bound to this,
  // so a member without it can still speak.
  const mayWrite = Boolean(user?.enableTextMessage || user?.membership?.is_premium);
  // Null stands for writing free of charge and gives the plain placeholder. Any number, even 0, is
  // put into the text.
  const price = model.priceOf('message');
  const placeholder =
    price === null
      ? Strings.sendMessagePlaceHolder
      : Strings.formatString(Strings.chatroomViewV2_angelMessagePlaceHolder, price);
  // The present button takes the place of the send button, so it may show only while there is
  // nothing to send. Focusing the field, a draft ready to send or a recording brings the send
  // button back.
  const offersPresent = other?.isAngel && !isRecording && !isTyping && !canSend;
  // A plain function rather than a component, as a component defined here would be a new type on
  // each render and mount its button afresh.
  const tool = (icon: GlyphName, label: string, onPress: () => void, isOn?: boolean) => (
    <InputTool icon={icon} label={label} isOn={isOn} disabled={isOff} onPress={onPress} />
  );

  // The recorder's action, not isRecording, decides whether the recorder fills the middle. Clans
  // and locked chats get neither voice nor pictures, and the picture tool also gives way as soon
  // as the field holds text.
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
              ref={input.field}
              value={input.text}
              onChangeText={input.setText}
              onSend={send}
              placeholder={placeholder}
              editable={!isOff}
              onFocus={() => {
                // Focus closes an open panel, so that the panel and the keyboard don't compete for
                // the space under the bar.
                setTyping(true);
                setAccessory('none');
              }}
              onBlur={() => setTyping(false)}
            />
          ) : (
            <LockedField />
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
          !input.text &&
          tool('icon_image', Strings.picture, input.choosePicture)}
        {offersPresent ? (
          tool(
            'icon_gift',
            Strings.chatroomViewClanSendGiftAction,
            () => {
              // The press is reported before the panel changes.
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

/** Offers a membership instead. */
function LockedField() {
  const { navigator } = useChat();
  // The dialogs are loaded only when the field is pressed, hence the await before the offer.
  const offerUpgrade = async () =>
    (await catalog()).showUpgradeDialog(
      navigator,
      Strings.upgradePremiumTitle,
      Strings.upgradePremiumMessageDesc,
      [Strings.cancel, Strings.ok],
    );
  // It shows the same words as the free field's placeholder, but it is a button: a press brings
  // the offer instead of the keyboard.
  return (
    <Pressable role="button" onPress={offerUpgrade} style={styles.upgrade}>
      <Text style={[textStyles.body, styles.placeholder]}>{Strings.sendMessagePlaceHolder}</Text>
    </Pressable>
  );
}

const { space, touch, text } = getTheme();
const styles = StyleSheet.create({
  prompt: { flexShrink: 1, color: 'white' },
  upgrade: { flex: 1, minHeight: touch, justifyContent: 'center', paddingHorizontal: space.m },
  placeholder: { color: text.quiet },
});
