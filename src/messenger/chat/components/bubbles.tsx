/*
 * Chooses the component that draws an entry by its kind. The Record over EntryKind makes the
 * compiler reject a kind without a component. isNotice keeps its own list of kinds, so a new
 * notice has to be added there as well as in the table.
 */
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { EntryKind } from '@/models/entryKinds';
import { textStyles } from '@/ui/textStyles';
import { CallEntry } from './CallEntry';
import { DonationEntry } from './DonationEntry';
import type { EntryProps } from './EntryProps';
import { LikeEntry } from './LikeEntry';
import { PictureEntry } from './PictureEntry';
import { PresentEntry } from './PresentEntry';
import { StickerEntry } from './StickerEntry';
import { StreamEntry } from './StreamEntry';
import { TextEntry } from './TextEntry';
import { VoiceEntry } from './VoiceEntry';

/**
 * Returns a component, not an element, so Strings is read at each render and not when the module
 * loads. Call it once for each kind, as the table does: a new component at each render would make
 * React mount the notice again.
 */
const notice = (key: 'randomTextChatRoomMatched' | 'randomTextChatRoomLeave') => () => (
  <Text style={[textStyles.small, { textAlign: 'center' }]}>{Strings[key]}</Text>
);

/** The component for each kind of entry. */
export const bubbles: Record<EntryKind, ComponentType<EntryProps>> = {
  message: TextEntry,
  picture: PictureEntry,
  audio: VoiceEntry,
  gift: StickerEntry,
  present: PresentEntry,
  like: LikeEntry,
  call: CallEntry,
  video_call: CallEntry,
  callEnded: CallEntry,
  noAnswer: CallEntry,
  missedCall: CallEntry,
  declined: CallEntry,
  share_streaming: StreamEntry,
  donation: DonationEntry,
  matched: notice('randomTextChatRoomMatched'),
  leave: notice('randomTextChatRoomLeave'),
};

/** Notices have no sender and take the whole width. */
export const isNotice = (kind: EntryKind) =>
  kind === 'donation' || kind === 'matched' || kind === 'leave';
