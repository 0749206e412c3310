/*
 * Picks the component for a line by its type and draws it inside a Boundary, with the sender's id
 * below for administrators. The table is checked twice by the compiler: each LineType must have an
 * entry, yet a lookup by the wider MessageType may find none. As the row is memoized, a line
 * changed in place is not drawn again; it takes a new object.
 */
import { type ComponentType, memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { session } from '@/core/session/state';
import { Boundary } from '@/platform/navigator/Boundary';
import type { LineType, MessageType } from '@/realtime/liveMessages';
import { textStyles } from '@/ui/textStyles';
import type { LineProps } from '../ChatLine';
import { CampaignRow } from './CampaignRow';
import { FollowPrompt } from './FollowPrompt';
import { GiftRow } from './GiftRow';
import { FollowedRow, JoinRow, LikesRow } from './newsRows';
import { GameNotice, MonsterNotice, MonsterRow, Notice } from './notices';
import { PictureRow } from './PictureRow';
import { SharePrompt } from './SharePrompt';
import { StoreLink } from './StoreLink';
import { TextBubble } from './TextBubble';

/** How each kind of line is drawn. */
const rows: { readonly [T in MessageType]?: ComponentType<LineProps> } = {
  join: JoinRow,
  like_this: LikesRow,
  follow: FollowedRow,
  message: TextBubble,
  gift: GiftRow,
  store_message: StoreLink,
  Picture: PictureRow,
  IntroMessage: Notice,
  Welcome: Notice,
  stream_room_pk_notification_start: Notice,
  stream_room_pk_notification_end: Notice,
  Game: GameNotice,
  monster: MonsterRow,
  monster_notification_prepare: MonsterNotice,
  monster_notification_start: MonsterNotice,
  ShareStreaming: SharePrompt,
  ShareStreamingLink: SharePrompt,
  FollowHint: FollowPrompt,
  CampaignPromotion: CampaignRow,
} satisfies Record<LineType, ComponentType<LineProps>>;

/** Administrators see the senders' ids below these. */
const signed: readonly MessageType[] = ['message', 'gift', 'store_message', 'Picture'];

/** One line of the conversation. Since others write the data, a line that can't be drawn fails alone. */
export const MessageRow = memo(({ line }: LineProps) => {
  // Undefined for a type without an entry, and then nothing is drawn.
  const Row = rows[line.type];
  // An administrator sees the id below a gift, for example, but not below a join, nor below a line
  // without a user.
  const isSigned = session.user?.isAdmin && line.user && signed.includes(line.type);
  // The type goes into the place, so a failure can be told apart by kind of line.
  return (
    Row && (
      <Boundary place={`live room line ${line.type}`} isOptional>
        <Row line={line} />
        {isSigned && (
          <Text selectable style={[textStyles.caption, styles.id]}>
            {line.user?.id}
          </Text>
        )}
      </Boundary>
    )
  );
});

const styles = StyleSheet.create({ id: { color: 'white' } });
