/*
 * Shows the friend requests the member has sent, a row for each with the receiver's face, name and
 * the state in words. The screen owns one paged list, which fetches from the client page by page,
 * and `PagedListView` draws it. The bar with the way back stands below the list.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { getTheme, PaddingBottom } from '@/core/Theme';
import { useScreenView } from '@/core/tracking/useScreenView';
import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { EmptyState } from '@/ui/EmptyState';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import { ListRow } from '@/ui/ListRow';
import { BarButton } from '@/ui/navbar/BarButton';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';

/**
 * The shared instance is asked for at each use, not when the module loads.
 */
const client = () => ApiClient.sharedInstance();
/**
 * Derived from what the client's method resolves to, so the row's type follows a change there.
 */
type FriendRequest = Awaited<ReturnType<ReturnType<typeof client>['fetchFriendRequests']>>[number];

/** The service sends keys of texts; unknown ones are not shown. */
const stateText = (state = '') =>
  Object.hasOwn(Strings, state) ? Strings[state as MessageKey] : undefined;

/**
 * A request without a receiver still gets its row, with an empty title.
 */
const draw = ({ receiver, state }: FriendRequest) => {
  return (
    <ListRow
      leading={<Avatar source={faceOf(receiver, 'stranger')} size={50} />}
      title={receiver?.name ?? ''}
      detail={stateText(state)}
    />
  );
};

/** The member's sent friend requests, and their outcome. */
export default function FriendRequestView({ navigator }: { navigator: Navigator }) {
  useScreenView('FriendRequestView');
  // The initializer runs once per mount. A list made anew at each render would lose the pages
  // already loaded.
  const [list] = useState(() =>
    createPagedList<FriendRequest>({
      fetch: (page) => client().fetchFriendRequests('outgoing', page),
      // The request's own id is the key, not the receiver's, so two requests to one person remain
      // two rows.
      keyOf: ({ id }) => id,
    }),
  );
  return (
    <SceneContainer>
      <PagedListView
        list={list}
        draw={draw}
        empty={<EmptyState picture="img_match_cat" title={Strings.friendSentEmpty} />}
      />
      <View style={styles.bar}>
        <BarButton label={Strings.back} onPress={() => navigator.pop()}>
          <Icon name="icon_back" />
        </BarButton>
        <Text style={textStyles.title}>{Strings.friendRequestStatus}</Text>
        <View style={styles.balance} />
      </View>
    </SceneContainer>
  );
}

const { surface, touch } = getTheme();
/**
 * The empty `balance` box faces the back button. Without it, `space-between` would push the title
 * to the right edge.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: PaddingBottom / 2,
    borderTopWidth: 1,
    borderTopColor: surface.line,
  },
  balance: { width: touch },
});
