/*
 * Assembles a complete list for one content type: the rows, the head, the empty state, the end and
 * the messages above it. useStarList supplies the data, and ListProvider shares the navigation,
 * tracking and message functions with the rows and the head. Depending on the kind and the
 * viewer's settings, the same list is paged as single rows or as lines of cards. Sent hellos are
 * counted here, because the notice lies over the whole list.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { PagedListView } from '@/ui/PagedListView';
import { useTell } from '@/ui/useTell';
import { HelloSent } from '../HelloSent';
import type { ContentType } from '../state/contentTypes';
import { maskOf } from '../state/masks';
import { offerUnmasking } from '../state/paywalls';
import { reachEnd } from '../state/press';
import { useStarList } from '../state/useStarList';
import { CARD_LINE, CardLine, CardLineSkeleton } from './CardLine';
import { type Listed, ListProvider } from './Listed';
import { ListHead } from './ListHead';
import { gridOf } from './lines';
import { Nobody } from './Nobody';
import { CELL, StarlistCell, StarlistCellSkeleton } from './StarlistCell';

interface StarListProps {
  contentType: ContentType;
  navigator: Navigator;
  /** The host must call these members for a mission. */
  isMission?: boolean;
}

/** A list of members, hosts or live rooms, with everything between the rows. It fills its page. */
export function StarList({ contentType, navigator, isMission }: StarListProps) {
  const { enableStarGrid, premiumChatGridConfig } = useUser() ?? {};
  const list = useStarList(contentType);
  const { kind } = list;
  // Undefined until a first row exists. It is part of the shared context, so a new first member
  // redraws the context's readers.
  const first = list.use().rows[0]?.id;
  const { buttonClickEvent, bannerEvent } = useScreenTracking('StarlistView');
  const { tell, hint } = useTell();
  // The count doubles as the key of HelloSent: the second hello changes it from 1 to 2, which
  // mounts a fresh notice even if the first is still there.
  const [hellos, countHellos] = useState(0);
  const isMasked = maskOf(contentType) === 'rows';

  // Keeps the same object between renders, so that counting a hello or loading more rows does not
  // redraw each reader of the context.
  const listed = useMemo<Listed>(
    () => ({
      contentType,
      navigator,
      isMission,
      first,
      buttonClickEvent,
      bannerEvent,
      tell,
      // Counts from the current value, because this function is kept across renders and would
      // otherwise hold an old count.
      onGreeted: () => countHellos((count) => count + 1),
    }),
    [contentType, navigator, isMission, first, buttonClickEvent, bannerEvent, tell],
  );
  // Common to both layouts, so the head, the empty state and the end don't depend on the grid
  // setting.
  const all = {
    head: <ListHead />,
    headFirst: true,
    empty: <Nobody contentType={contentType} />,
    end: isMasked ? <Unmasking contentType={contentType} navigator={navigator} /> : undefined,
    onEnd: () => void reachEnd(contentType, navigator),
  };
  // Rooms are drawn as cards in any case. Hosts follow premiumChatGridConfig alone, so
  // enableStarGrid has no effect on them; it decides for the remaining kinds.
  const isGrid =
    kind === 'rooms' || (kind === 'hosts' ? premiumChatGridConfig?.enabled : enableStarGrid);
  // The row height and the skeleton belong to the unit drawn, a line of cards or one member, and
  // must change together with it.
  return (
    <ListProvider value={listed}>
      {isGrid ? (
        <PagedListView
          {...all}
          list={gridOf(list)}
          draw={(line) => <CardLine line={line} kind={kind} />}
          skeleton={<CardLineSkeleton kind={kind} />}
          rowHeight={CARD_LINE}
        />
      ) : (
        <PagedListView
          {...all}
          list={list}
          draw={(member) => <StarlistCell member={member} />}
          skeleton={<StarlistCellSkeleton />}
          rowHeight={CELL}
        />
      )}
      {hellos > 0 && <HelloSent key={hellos} />}
      {hint}
    </ListProvider>
  );
}

/** Follows the first page of a masked list, and offers to unlock it. */
const Unmasking = ({ contentType, navigator }: Pick<Listed, 'contentType' | 'navigator'>) => (
  <View style={styles.end}>
    <Button
      text={
        contentType === 'whoViewsU'
          ? Strings.upgrademask_whoViewsU_cta
          : Strings.upgrademask_nearby_cta
      }
      onPress={() => offerUnmasking('more', contentType, navigator)}
    />
  </View>
);

const styles = StyleSheet.create({ end: { padding: getTheme().space.l } });
