import { type ComponentType, memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { session } from '@/core/session/state';
import { Boundary } from '@/platform/navigator/Boundary';
import { textStyles } from '@/ui/textStyles';
import type { LineProps } from '../ChatLine';
import { MessageType } from '../MessageType';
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
const rows: { [T in MessageType]?: ComponentType<LineProps> } = {
  [MessageType.Join]: JoinRow,
  [MessageType.LikeThis]: LikesRow,
  [MessageType.Follow]: FollowedRow,
  [MessageType.Message]: TextBubble,
  [MessageType.Gift]: GiftRow,
  [MessageType.StoreMessage]: StoreLink,
  [MessageType.Picture]: PictureRow,
  [MessageType.IntroMessage]: Notice,
  [MessageType.Welcome]: Notice,
  [MessageType.StreamRoomPkNotificationStart]: Notice,
  [MessageType.StreamRoomPkNotificationEnd]: Notice,
  [MessageType.Game]: GameNotice,
  [MessageType.Monster]: MonsterRow,
  [MessageType.MonsterNotificationPrepare]: MonsterNotice,
  [MessageType.MonsterNotificationStart]: MonsterNotice,
  [MessageType.ShareStreaming]: SharePrompt,
  [MessageType.ShareStreamingLink]: SharePrompt,
  [MessageType.FollowHint]: FollowPrompt,
  [MessageType.CampaignPromotion]: CampaignRow,
};

/** Of these administrators have to know who it was. */
const signed: readonly MessageType[] = [
  MessageType.Message,
  MessageType.Gift,
  MessageType.StoreMessage,
  MessageType.Picture,
];

/** One line of the conversation. It was written on another device: one that can't be drawn takes no others along. */
export const MessageRow = memo(({ line }: LineProps) => {
  const Row = rows[line.type];
  const isSigned = session.user?.isAdmin && line.user && signed.includes(line.type);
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
