/*
 * Shows a list of clans below a head with other ways to a clan, and ends it with a button that
 * loads the list anew. One list object lives as long as the mounted component: the view draws from
 * it and the button calls its load. If a refresh fails, the error kept by the list goes into an
 * alert.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { Clan } from '@/models/Clan';
import { Alerts } from '@/ui/dialogs/Alerts';
import { EmptyState } from '@/ui/EmptyState';
import { ImageAssets } from '@/ui/images';
import { PagedListView } from '@/ui/PagedListView';
import { RowSkeleton } from '@/ui/RowSkeleton';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { ClanTabProps } from './OwnClan';
import { SuggestedClan } from './SuggestedClan';
import { WaysToAClan } from './WaysToAClan';

/** Clans that the service suggests, others at each request. */
const suggestions = () =>
  createPagedList<Clan>({
    // Only rows are returned, with no mark for a next page. Other clans come from asking again.
    fetch: async () => ({
      rows: await ApiClient.sharedInstance().fetchClanGroups({ random: true }),
    }),
    // Two random answers may hold the same clan, and its id tells that it is the same.
    keyOf: ({ id }) => id,
  });

/** Clans to join, the search, and the way to found a new one. */
export function ClanSuggestions({ navigator, tell }: ClanTabProps) {
  // The function is passed, not its result, so React calls it once on mount. With suggestions() a
  // list would be built at each render and thrown away.
  const [list] = useState(suggestions);
  const { isBusy, once } = useOneAtATime();
  const refresh = () =>
    once(async () => {
      // load answers with a falsy value on failure, so the error has to be read from the list
      // afterwards.
      if (!(await list.load())) Alerts.failure(list.get().failure?.error);
    });
  // The skeleton and rowHeight both get 104. Change them together, or the rows shift when the
  // clans replace the skeleton.
  return (
    <PagedListView
      list={list}
      headFirst
      head={<WaysToAClan navigator={navigator} tell={tell} />}
      draw={(clan) => <SuggestedClan clan={clan} navigator={navigator} />}
      skeleton={<RowSkeleton face={56} height={104} />}
      rowHeight={104}
      empty={<EmptyState picture="img_match_cat" title={Strings.clanViewEmpty} />}
      end={<RefreshButton isBusy={isBusy} onPress={() => void refresh()} />}
    />
  );
}

interface RefreshButtonProps {
  isBusy: boolean;
  onPress: () => void;
}

const RefreshButton = ({ isBusy, onPress }: RefreshButtonProps) => (
  <View style={styles.foot}>
    <Tappable aria-busy={isBusy} disabled={isBusy} onPress={onPress} style={styles.refresh}>
      <Image source={ImageAssets.icon_fill_switch} style={styles.sign} />
      <Text style={textStyles.strong}>{Strings.clanListRefresh}</Text>
    </Tappable>
  </View>
);

const { space, surface, radius } = getTheme();
const styles = StyleSheet.create({
  foot: { alignItems: 'center', padding: space.xl },
  refresh: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.xl,
    borderRadius: radius.xl,
    backgroundColor: surface.fill,
  },
  sign: { width: 24, height: 24 },
});
