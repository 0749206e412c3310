import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { FailedState } from '@/ui/FailedState';
import { LoadingState } from '@/ui/LoadingState';
import { Spinner } from '@/ui/Spinner';
import { useChat } from './ChatContext';
import { ChatProfileHeader } from './ChatProfileHeader';
import { ClanHeader } from './ClanHeader';
import { MessageList } from './MessageList';

/** The entries as they come from the server, page by page. */
export function Conversation({ onTap }: { onTap: () => void }) {
  const { model, isClan } = useChat();
  const { rows, status, isAtEnd } = model.messages.use();
  const { isWhole } = model.use();
  if (status === 'loading') return <LoadingState />;
  if (status === 'failed') return <FailedState retry={() => model.messages.load()} />;
  const first = isClan ? <ClanHeader /> : <ChatProfileHeader />;
  const older = isAtEnd ? undefined : <Older />;
  return (
    <MessageList
      messages={rows}
      head={isWhole ? first : older}
      onStartReached={() => model.messages.more()}
      onTap={onTap}
    />
  );
}

const Older = () => (
  <View style={styles.older}>
    <Spinner size={20} color={getTheme().text.quiet} />
  </View>
);

const styles = StyleSheet.create({
  older: { alignItems: 'center', padding: getTheme().space.l },
});
