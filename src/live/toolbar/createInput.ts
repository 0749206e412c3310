import type { TextInput } from 'react-native';
import { createSlice } from '@/core/createSlice';
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { putKeyboardAway } from '@/platform/keyboard';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { LiveRoom } from '../room/Room';
import { dressed, firstPlace, fitting, isFree, longestBullet, mayUse } from './state/bullets';
import { hasSpoken } from './state/spoken';

declare module '../room/Room' {
  interface RoomParts {
    input: ReturnType<typeof createInput>;
  }
}

interface Input {
  text: string;
  isTyping: boolean;
  /** The text will be a flying comment, which costs cans. */
  isBullet: boolean;
  /** The index of the chosen kind of comment. */
  selectedBullet: number;
  /** The payment is running. */
  isSending: boolean;
}

/** A mention without any text after it. */
const BARE_MENTION = /^@.*\s$/s;

/** The member's input in the room. */
export function createInput(room: LiveRoom) {
  const { isHost, messages, seats } = room;
  const state = createSlice<Input>({
    text: '',
    isTyping: false,
    isBullet: false,
    selectedBullet: firstPlace(session.user),
    isSending: false,
  });
  const field: { current: TextInput | null } = { current: null };
  /** The flying comment that is being paid. */
  let paid: string | undefined;
  const chosen = () => session.user?.bulletsInfo?.[state.get().selectedBullet];

  function change(to: Partial<Input>): void {
    state.change(to);
    const { isBullet, text } = state.get();
    if (isBullet) state.change({ text: fitting(text, longestBullet(chosen())) });
  }
  const showLevels = () =>
    room.navigator.push({
      screen: 'views.VipBadgeLevelView',
      title: Strings.starPersonalView_vipLevel,
      navigatorStyle: { navBarHidden: false },
    });

  /** Answers whether it was sent. */
  function say(text: string): boolean {
    if (!messages.sendTextMessage(text)) return false;
    hasSpoken.set(true);
    return true;
  }

  async function sendBullet(message: string): Promise<void> {
    const me = session.user;
    const { selectedBullet, isSending } = state.get();
    const bullet = chosen();
    if (!bullet || isSending) return;
    if (!mayUse(bullet, me)) return showLevels();
    change({ isSending: true });
    paid = message;
    const cans = isFree(selectedBullet, me) ? 0 : bullet.coin;
    await messages.sendBulletComments({ ...dressed(bullet, me), message }, cans);
    paid = undefined;
    change({ isSending: false });
  }
  // The answer to the payment may come long after the member has read that there is no connection.
  messages.play('BulletComment', ({ user, message }) => {
    if (!equalMe(user)) return;
    const { text } = state.get();
    // The member may have gone on writing.
    if (text === message) change({ text: '' });
    // What corrects a late one would fly, and cost cans, beside it.
    else if (text && message !== paid) change({ isBullet: false });
    if (seats.isOnMic()) change({ isBullet: false });
  });

  return {
    ...state,
    field,
    change,
    say,
    showLevels,

    async send(): Promise<void> {
      const { text, isBullet } = state.get();
      if (!text.trim()) return;
      if (!isHost && session.user?.livePhoneVerified === false) {
        (await catalog()).forumFacebookVerified(room.navigator, 'Live');
        return;
      }
      putKeyboardAway();
      change({ isTyping: false });
      if (isBullet) await sendBullet(text);
      else if (say(text)) change({ text: '' });
    },

    switchBullet(): void {
      const { isBullet, text } = state.get();
      const isEmptied = !isBullet && BARE_MENTION.test(text);
      change({ isBullet: !isBullet, text: isEmptied ? '' : text });
    },

    /** Mentions somebody. Flying comments can't do that. */
    tagUser(name?: string): void {
      if (!name || state.get().isBullet) return;
      change({ text: `@${name} `, isTyping: true });
    },
  };
}
