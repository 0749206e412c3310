/*
 * Shows recommended members as a section with a button for more. A paged list made once per
 * mounted component holds the rows; an effect starts it, and follow events change single rows in
 * place.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { getTheme } from '@/core/Theme';
import { useEvent } from '@/core/useEvent';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Button } from '@/ui/Button';
import { textStyles } from '@/ui/textStyles';
import { PopularStreamer } from './components/PopularStreamer';

/**
 * Besides being the size of a page, this is the least number of rows for the button: with 29 there
 * is none, even if the end isn't reached.
 */
const PAGE = 30;

const popularStreamers = () =>
  createPagedList<User>({
    fetch: async (page) =>
      (await ApiClient.sharedInstance().fetchRecommendStreamersList({ ...page, mode: 'all' })) ??
      [],
    keyOf: ({ id }) => id,
    limit: PAGE,
  });

/** Whom the member may like to follow. Nothing stands here until there is somebody. */
export function PopularStreamers({ open }: { open: (member: User) => void }) {
  // The function is passed, not called, so React creates the list on the first render and keeps
  // it.
  const [list] = useState(popularStreamers);
  useEffect(() => void list.start(), [list]);
  // Keeps a row right when the member is followed or unfollowed elsewhere.
  useEvent('FollowChanged', ({ id, isFollowed }) => list.update(id, { followed: isFollowed }));
  const { rows, isAtEnd } = list.use();
  if (rows.length === 0) return null;
  return (
    <View style={styles.section}>
      <Text role="heading" style={[textStyles.small, styles.title]}>
        {Strings.searchKeywordView_popularStreamers}
      </Text>
      {rows.map((member) => (
        <PopularStreamer key={member.id} member={member} open={open} />
      ))}
      {!isAtEnd && rows.length >= PAGE && (
        <Button tone="plain" text={Strings.more} onPress={() => void list.more()} />
      )}
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  section: { paddingVertical: space.xl },
  title: { paddingHorizontal: space.l, paddingBottom: space.s },
});
