/*
 * Lays out one row of the conversation: the day, the name, the bubble, the time and the sending or
 * read status. The flags in `ChatRow` decide which of these appear, and the sender and the sort of
 * chat decide the side and the order. `bubbles` supplies the content by `message.kind`. The cell
 * is memoized with its own comparison, but a change of the chat context still draws it again.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { Spoken } from '@/ui/Spoken';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { spokenName, useChat } from '../ChatContext';
import type { ChatMessage, Sender } from '../state/ChatMessage';
import type { ChatRow } from '../state/ChatRow';
import { bubbles, isNotice } from './bubbles';
import { EntryTime, FailedStatus, ReadStatus } from './EntryStatus';

/** One entry of a conversation with everything around its bubble. */
export const ChatMessageCell = memo(function ChatMessageCell(row: ChatRow) {
  const { message, day, begins, endsMinute, isNewest } = row;
  const chat = useChat();
  const { isClan } = chat;
  const isOwn = equalMe({ id: message.user._id });
  const Bubble = bubbles[message.kind];
  const content = <Bubble message={message} isOwn={isOwn} />;
  // A notice is drawn bare, without name, time or status, whoever its user is. It also gets the
  // wider gap above it, even where `begins` is false.
  const isApart = isNotice(message.kind);
  // For entries of others the time follows the bubble; for own ones it comes first, so it lies on
  // the inner side in both cases.
  const said = (
    <View style={styles.row}>
      {content}
      {endsMinute && <EntryTime message={message} />}
    </View>
  );
  // The name in `Spoken` is left out for others in a clan, since `SenderName` already writes it
  // there. Both `pending` and `failed` dim an own bubble. The view around it remains once
  // `sending` is cleared, so the bubble isn't mounted anew.
  return (
    <View role="listitem" style={[styles.cell, (begins || isApart) && styles.begins]}>
      {day && <Text style={styles.day}>{day}</Text>}
      {begins && !isApart && (isOwn || !isClan) && (
        <Spoken>{isOwn ? message.user.name : spokenName(chat, message.user)}</Spoken>
      )}
      {isApart ? (
        content
      ) : isOwn ? (
        <>
          <View style={[styles.row, styles.own]}>
            {endsMinute && <EntryTime message={message} />}
            <View style={message.sending && styles.unsent}>{content}</View>
          </View>
          {message.sending === 'failed' && <FailedStatus message={message} />}
          {isNewest && (
            <View style={styles.read}>
              <ReadStatus message={message} />
            </View>
          )}
        </>
      ) : isClan ? (
        <View style={styles.row}>
          <SenderPicture user={message.user} isShown={begins} />
          <View>
            {begins && <SenderName user={message.user} />}
            {said}
          </View>
        </View>
      ) : (
        said
      )}
    </View>
  );
}, isSameRow);

/** Each change makes new row objects, mostly with equal contents. */
function isSameRow(one: ChatRow, other: ChatRow): boolean {
  // `message` is compared by identity: a changed entry must be a new object, for one altered in
  // place would not be redrawn. A field added to `ChatRow` and used by the cell must be compared
  // here, too.
  return (
    one.message === other.message &&
    one.day === other.day &&
    one.begins === other.begins &&
    one.endsMinute === other.endsMinute &&
    one.isNewest === other.isNewest
  );
}

function SenderPicture({ user, isShown }: { user: Sender; isShown: boolean }) {
  const { openProfile } = useChat();
  // The empty view is as wide as the picture, so the later bubbles of the same sender stay in line
  // with the first.
  if (!isShown) return <View style={styles.face} />;
  const { _id: id, gender, avatar: picture } = user;
  return (
    <Tappable
      aria-label={user.name}
      onPress={() => openProfile({ id: Number(user._id), name: user.name })}
      style={styles.face}
    >
      <Avatar source={faceOf({ id, gender, picture }, 'stranger')} size={36} />
    </Tappable>
  );
}

/**
 * The name is cut to one line. Only a sender with the role `president` gets the leader's badge.
 */
const SenderName = ({ user: { name, role } }: { user: ChatMessage['user'] }) => (
  <View style={styles.sender}>
    <Text numberOfLines={1} style={textStyles.caption}>
      {name}
    </Text>
    {role === 'president' && <Text style={styles.leader}>{Strings.clanViewLeader}</Text>}
  </View>
);

const { space, radius, solid, surface, touch } = getTheme();
const styles = StyleSheet.create({
  cell: { paddingHorizontal: space.m, paddingTop: 3 },
  begins: { paddingTop: space.m },
  day: {
    ...textStyles.caption,
    alignSelf: 'center',
    marginTop: space.s,
    marginBottom: space.m,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 6 },
  own: { justifyContent: 'flex-end' },
  unsent: { opacity: 0.7 },
  read: { alignItems: 'flex-end', paddingTop: space.xs, paddingEnd: space.xs },
  face: { width: touch, minHeight: 36, alignSelf: 'flex-start', paddingTop: 2 },
  sender: { flexDirection: 'row', alignItems: 'center', gap: space.xs, marginBottom: space.xs },
  leader: {
    ...textStyles.caption,
    paddingHorizontal: 6,
    borderRadius: radius.s,
    overflow: 'hidden',
    backgroundColor: solid.red,
    color: 'white',
  },
});
