/*
 * Shows popular streamers as plain rows with a button for more, so that a surrounding page can do
 * the scrolling. The paged list is started once the section is mounted, and its rows, end and
 * failure then drive what is drawn.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Button } from '@/ui/Button';
import { ListTitle } from './components/ListTitle';
import { StreamerRow } from './components/StreamerRow';
import { PAGE, usePopularStreamers } from './state/usePopularStreamers';

/** Streamers to follow, as a part of a page that scrolls itself. Empty until there are some. */
export function PopularStreamers({ open }: { open: (member: User) => void }) {
  const list = usePopularStreamers();
  // `void` drops the result of `start`, since React would take a returned value for a cleanup
  // function.
  useEffect(() => void list.start(), [list]);
  const { rows, isAtEnd, failure } = list.use();
  const { isBusy, once } = useOneAtATime();
  // Stands after the hooks, which have to run in the same order on every render. A first page that
  // fails without rows also shows nothing, so the retry button needs rows above it.
  if (rows.length === 0) return null;
  return (
    <View style={styles.section}>
      <ListTitle text={Strings.searchKeywordView_popularStreamers} />
      {rows.map((member) => (
        <StreamerRow key={member.id} member={member} open={open} />
      ))}
      {!isAtEnd && rows.length >= PAGE && (
        <Button
          tone="plain"
          text={failure ? Strings.retry : Strings.more}
          busy={isBusy}
          onPress={() => void once(list.more)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { paddingVertical: getTheme().space.xl } });
