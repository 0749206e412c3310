/*
 * Turns the state of the paged entries into one of three views: a placeholder, a failure panel or
 * the list. The same call that loads a further page serves the list's start and the retry button
 * in its head.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { FailedState } from '@/ui/FailedState';
import { PendingPart } from '@/ui/PendingPart';
import { Spinner } from '@/ui/Spinner';
import { useChat } from '../ChatContext';
import { MessageList } from '../MessageList';
import { ChatProfileHeader } from './ChatProfileHeader';
import { ClanHeader } from './ClanHeader';

/** The entries as they come from the server, page by page. */
export function Conversation({ onTap }: { onTap: () => void }) {
  const { model, isClan } = useChat();
  const { rows, status, isWhole, isAtEnd, isStuck } = model.messages.use();
  const { refusal } = model.use();
  // Entries written meanwhile show at once.
  const isEmpty = rows.length === 0;
  if (status === 'loading' && isEmpty) return <PendingPart />;
  // A plain failure with rows on hand keeps the list. A refusal replaces even loaded rows, but
  // only once the status is failed.
  if (status === 'failed' && (isEmpty || refusal))
    return <FailedState text={refusal} retry={model.reload} />;
  const first = isClan ? <ClanHeader /> : <ChatProfileHeader />;
  // The head is this spinner or button until the conversation is whole. At the end but not yet
  // whole, the list has no head at all.
  const older = isAtEnd ? undefined : <Older isStuck={isStuck} retry={model.messages.more} />;
  return (
    <MessageList
      messages={rows}
      head={isWhole ? first : older}
      onStartReached={model.messages.more}
      onTap={onTap}
    />
  );
}

const Older = ({ isStuck, retry }: { isStuck: boolean; retry: () => void }) => (
  <View style={styles.older}>
    {isStuck ? (
      <Button tone="plain" text={Strings.retry} onPress={retry} />
    ) : (
      <Spinner size={20} color={getTheme().text.quiet} />
    )}
  </View>
);

const styles = StyleSheet.create({
  older: { alignItems: 'center', padding: getTheme().space.l },
});
