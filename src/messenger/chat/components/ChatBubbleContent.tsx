/*
 * Chooses the component that draws an entry's content. The chat's `isClan` picks one of two
 * tables, the entry's `roomType` picks the component in it, and `TextEntry` takes what the table
 * lacks. The tables are keyed by different enums, so a type must be looked up only in the table of
 * its own sort of chat.
 */
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { RoomHistory } from '@/models/RoomHistory';
import { textStyles } from '@/ui/textStyles';
import { CallEntry } from './CallEntry';
import { useChat } from './ChatContext';
import { DonationEntry } from './DonationEntry';
import type { EntryProps } from './EntryProps';
import { LikeEntry } from './LikeEntry';
import { PictureEntry } from './PictureEntry';
import { PresentEntry } from './PresentEntry';
import { StickerEntry } from './StickerEntry';
import { StreamEntry } from './StreamEntry';
import { TextEntry } from './TextEntry';
import { VoiceEntry } from './VoiceEntry';

const { Type, GroupType } = RoomHistory;
type Entries = Partial<Record<string | number, ComponentType<EntryProps>>>;

/**
 * Gives a component, not an element: `Strings[key]` is read at each drawing, so strings loaded
 * after this module still appear.
 */
const notice = (key: 'randomTextChatRoomMatched' | 'randomTextChatRoomLeave') => () => (
  <Text style={[textStyles.small, { textAlign: 'center' }]}>{Strings[key]}</Text>
);

/** How each kind of entry is drawn; whatever is not named here is shown by its text. */
const pairEntries: Entries = {
  [Type.Call]: CallEntry,
  [Type.CallEnded]: CallEntry,
  [Type.MissedCall]: CallEntry,
  [Type.Declined]: CallEntry,
  [Type.NoAnswer]: CallEntry,
  [Type.Image]: PictureEntry,
  [Type.Audio]: VoiceEntry,
  [Type.Gift]: StickerEntry,
  [Type.Present]: PresentEntry,
  [Type.Like]: LikeEntry,
  [Type.ShareStreaming]: StreamEntry,
  [Type.Matched]: notice('randomTextChatRoomMatched'),
  [Type.Leave]: notice('randomTextChatRoomLeave'),
};
/**
 * Calls, voices and likes have no row here, unlike in the table for pairs.
 */
const clanEntries: Entries = {
  [GroupType.image]: PictureEntry,
  [GroupType.gift]: StickerEntry,
  [GroupType.present]: PresentEntry,
  [GroupType.shareStreaming]: StreamEntry,
  [GroupType.donation]: DonationEntry,
};

/** These belong to nobody and take the whole width. */
export const isNotice = (kind: unknown, isClan: boolean) =>
  isClan ? kind === GroupType.donation : kind === Type.Matched || kind === Type.Leave;

export function ChatBubbleContent(props: EntryProps) {
  const { isClan } = useChat();
  // `Entry` comes from constant tables, so it stays the same component between renders and keeps
  // its state.
  const Entry = (isClan ? clanEntries : pairEntries)[props.message.roomType ?? ''] ?? TextEntry;
  return <Entry {...props} />;
}
