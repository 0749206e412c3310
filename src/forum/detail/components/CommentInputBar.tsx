/*
 * Draws the bar for comments in one of two shapes: a recorder while a voice is open, else a text
 * field with its tools. The text, the editing and the sending belong to `writing`, which comes
 * from the caller; the bar keeps only whether the member types, whether the field is tall and
 * whether the presents are open. Keyboard and presents take turns: opening the presents dismisses
 * the keyboard, and focusing the field closes the presents.
 */
import { type RefObject, useEffect, useState } from 'react';
import { Keyboard, StyleSheet, Text, type TextInput, View } from 'react-native';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { RecordingTime } from '@/media/recorder/RecordingTime';
import type { User } from '@/models/User';
import { keyboardIn } from '@/platform/focus';
import { putKeyboardAway } from '@/platform/keyboard';
import type { Navigator } from '@/platform/navigator/types';
import { HiddenWhileWriting } from '@/ui/HiddenWhileWriting';
import { HomeStrip, InputBar, InputPlace, InputTool } from '@/ui/InputBar';
import { MessageField } from '@/ui/MessageField';
import { PercentProgress } from '@/ui/PercentProgress';
import { CloseSheet } from '@/ui/panel/headParts';
import { SendButton } from '@/ui/SendButton';
import { textStyles } from '@/ui/textStyles';
import { useCommentVoice } from '../state/useCommentVoice';
import type { Writing } from '../state/useWriting';
import { GiftPanel } from './GiftPanel';

/** Ignores presses that were meant for the previous page. */
const SETTLE_MS = 1000;

interface CommentInputBarProps {
  writing: Writing;
  /**
   * Made by the caller and attached to the message field, so that the input can be reached from
   * outside the bar.
   */
  field: RefObject<TextInput | null>;
  /**
   * Takes effect only for a member whose `forumPhoneVerified` is set.
   */
  autoFocus?: boolean;
  /** The post's author, who receives the presents. */
  author: User;
  navigator: Navigator;
  buttonClickEvent: (button: string) => void;
}

/** Writes comments: text, a voice or a present. */
export function CommentInputBar({
  writing,
  field,
  autoFocus,
  author,
  navigator,
  buttonClickEvent,
}: CommentInputBarProps) {
  const me = useUser();
  const { text, isBusy, isEditing } = writing;
  // Set on focus and cleared only by `leave`, not by a blur of the field. While it is true, the
  // tool that resizes the field stands in the microphone's place.
  const [isTyping, setTyping] = useState(false);
  const [isTall, setTall] = useState(false);
  const [isGiving, setGiving] = useState(false);
  const voice = useCommentVoice(navigator, writing.sendVoice);
  const hasSettled = useHasSettled();
  // Not offered on the member's own post, nor once there is any text, even a single space. The
  // send button then takes the gift's place.
  const offersPresent = me?.enableForumDonation && !equalMe(author) && !text;

  // The common way out of writing: after a sent text, through `keyboardIn`, and when the hidden
  // gift tool is called back. It also shrinks the field, so that the next writing starts small.
  function leave() {
    setTyping(false);
    setTall(false);
    writing.leave();
  }
  // When `sendText` reports that nothing was sent, the keyboard and the field stay as they are and
  // the member can go on from there.
  async function send() {
    if (!(await writing.sendText())) return;
    putKeyboardAway();
    leave();
  }
  // The panel stands where the keyboard was, so the keyboard has to go first.
  function openPresents() {
    Keyboard.dismiss();
    buttonClickEvent(OrlemLiveViewBtn.ClickLiveGiftPanel);
    setGiving(true);
  }

  // Stays below the hooks, which must run in both shapes. The bar itself remains mounted while
  // recording, so its own state, such as open presents, is still there afterwards. The 0 for a
  // missing progress is never seen, as the progress bar is hidden then.
  if (voice.isOpen)
    return (
      <View>
        <InputBar isRecording>
          <InputTool icon="icon_close" label={Strings.cancel} onPress={voice.close} />
          <InputPlace isRecording>
            <RecordingTime seconds={voice.seconds} hasEnded={!voice.isRecording} />
          </InputPlace>
          <SendButton isReady isVoice disabled={isBusy} onPress={voice.send} />
        </InputBar>
        <HomeStrip />
        <PercentProgress isVisible={voice.progress !== undefined} progress={voice.progress ?? 0} />
      </View>
    );
  // With presents on offer, an idle empty field shows the gift alone, and a focused empty one
  // shows the send button with the gift put away. Without the offer the send button is there in
  // both cases. It is ready only when something is left after trimming: "  " is not enough.
  return (
    <View {...keyboardIn(leave)}>
      {isEditing && (
        <View style={styles.editing}>
          <Text style={[textStyles.small, styles.words]}>
            {Strings.forumDetailView_editComment}
          </Text>
          <CloseSheet label={Strings.cancel} onPress={writing.cancelEditing} />
        </View>
      )}
      <InputBar isRecording={false}>
        {isTyping ? (
          <InputTool
            icon={isTall ? 'icon_shrink' : 'icon_enlarge'}
            label={isTall ? Strings.shrinkField : Strings.enlargeField}
            onPress={() => setTall(!isTall)}
          />
        ) : (
          <InputTool icon="icon_mic" label={Strings.audioMessage} onPress={voice.open} />
        )}
        <InputPlace isRecording={false}>
          <MessageField
            ref={field}
            value={text}
            onChangeText={writing.write}
            onSend={send}
            isTall={isTall}
            editable={!isBusy}
            autoFocus={autoFocus && me?.forumPhoneVerified}
            placeholder={Strings.forumDetailView_commentPlaceHolder}
            onFocus={() => {
              setTyping(true);
              // Otherwise the panel would stay open together with the keyboard.
              setGiving(false);
            }}
          />
        </InputPlace>
        {offersPresent && (
          <HiddenWhileWriting isAway={isTyping} comeBack={leave}>
            <InputTool
              icon="icon_gift"
              label={Strings.forumDetailView_sendPresentTitle}
              isOn={isGiving}
              disabled={!hasSettled}
              onPress={openPresents}
            />
          </HiddenWhileWriting>
        )}
        {(!offersPresent || isTyping) && (
          <SendButton isReady={text.trim().length > 0} disabled={isBusy} onPress={send} />
        )}
      </InputBar>
      {isGiving ? (
        <GiftPanel
          regionId={author.regionId}
          send={writing.sendPresent}
          close={() => setGiving(false)}
          navigator={navigator}
          buttonClickEvent={buttonClickEvent}
        />
      ) : (
        <HomeStrip />
      )}
    </View>
  );
}

/**
 * False for the first 1000 ms after mounting, then true until the bar is unmounted. Only the gift
 * tool waits for it; text and voice work at once. The cleanup stops the timer when the bar goes
 * away earlier.
 */
function useHasSettled(): boolean {
  const [hasSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), SETTLE_MS);
    return () => clearTimeout(timer);
  }, []);
  return hasSettled;
}

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  editing: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: space.l,
    backgroundColor: surface.raised,
  },
  words: { flex: 1 },
});
