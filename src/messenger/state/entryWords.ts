import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import type { EntryKind } from '@/models/entryKinds';
import type { GlyphName } from '@/ui/IconSelection';

interface Words {
  /** The text in the list of conversations; null for the entry's own. */
  line: MessageKey | null;
  /** The same for a received entry, where it differs. */
  received?: MessageKey;
  icon?: GlyphName;
  /** The text in a notice, where it differs from the line. */
  notice?: MessageKey;
  /** The text in a mailed history. */
  mailed?: MessageKey;
}

const ownText: Words = { line: null };
const call = (line: MessageKey, icon: GlyphName = 'icon_missed'): Words => ({
  line,
  icon,
  mailed: 'chatroomViewV2_callHistory',
});

/** The texts for each kind of entry outside of its conversation. */
export const entryWords: Readonly<Record<EntryKind, Words>> = {
  message: ownText,
  picture: {
    line: 'chatroomView2_pictureSent',
    received: 'chatroomView2_pictureReceive',
    mailed: 'chatroomViewV2_sendPicture',
  },
  audio: { line: 'audioMessage', mailed: 'chatroomViewV2_sendAudio' },
  gift: { line: 'chatroomView_stickerSent', mailed: 'chatroomViewV2_sendSticker' },
  present: { line: 'chatroomView2_presentSent', mailed: 'chatroomViewV2_sendPresent' },
  like: { line: null, notice: 'notificationPanel_sayHi' },
  call: call('callEnded', 'icon_hand_up'),
  video_call: call('callEnded', 'icon_hand_up'),
  callEnded: call('callEnded', 'icon_hand_up'),
  noAnswer: call('noAnswer'),
  missedCall: { ...call('missedCall'), notice: 'notificationPanel_missedCall' },
  declined: call('declineCall'),
  share_streaming: ownText,
  donation: ownText,
  matched: ownText,
  leave: { line: 'randomTextChatRoomLeave' },
};

/** The text of a wave without words. */
export const WAVE = '👋';

interface Line {
  text: string;
  icon?: GlyphName;
}

/** An entry's text in the list of conversations. */
export function lineOf(kind: EntryKind, { text = '', isOwn = true } = {}): Line {
  const { line, received = line, icon } = entryWords[kind];
  const key = isOwn ? line : received;
  const words = text || (kind === 'like' ? WAVE : '');
  return { text: key ? Strings[key] : words, icon };
}

/** An entry's text in a notice. */
export function noticeOf(kind: EntryKind, text?: string): string | undefined {
  const { line, notice = line } = entryWords[kind];
  return notice ? Strings[notice] : text;
}
