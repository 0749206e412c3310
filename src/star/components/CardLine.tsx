/*
 * Draws one line of a list, either as banners or as cards of the list's `kind`. `SideBySide` gives
 * the cards and their skeletons the same layout, so that little moves when the members arrive.
 * `CARD_LINE` estimates the height of such a line from the same spaces that the styles use, and
 * has to change with them.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import type { User } from '@/models/User';
import { FaceCardSkeleton } from '@/ui/FaceCard';
import { HostGridCard } from '../HostGridCard';
import { serverTabOf } from '../state/contentTypes';
import type { StarList } from '../state/createStarList';
import { enterRoom } from '../state/press';
import { rankRoom } from '../state/rankRoom';
import { Banners } from './Banners';
import { GameCard } from './GameCard';
import { useListed } from './Listed';
import { getBeltBanners, type Line } from './lines';
import { RATIO, StarGridCell } from './StarGridCell';
import { StarlistPremiumChatCell } from './StarlistPremiumChatCell';

/** Two cards side by side, or one in the full width. */
export function CardLine({ line, kind }: { line: Line; kind: StarList['kind'] }) {
  const list = useListed();
  if (line.isBanners) return <Banners place="liveBelt" banners={getBeltBanners()} />;
  // Functions rather than elements, so that only the cards of the current kind are created.
  const cards = {
    members: (member: User) => <StarGridCell key={member.id} member={member} />,
    hosts: (member: User) => <StarlistPremiumChatCell key={member.id} member={member} />,
    // An entry with a `gameConfig` stands for the games instead of a host. Its key is fixed, so a
    // line has room for one such card.
    rooms: (member: User) =>
      member.gameConfig ? (
        <GameCard key="game" game={member.gameConfig} />
      ) : (
        <HostGridCard
          key={member.id}
          category={serverTabOf(list.contentType)?.category}
          host={member}
          onPress={() => enterRoom({ ...list, member })}
          onLongPress={() => rankRoom({ ...list, member })}
        />
      ),
  };
  // With one member and no `isWide`, `SideBySide` adds an empty view as the second half.
  return <SideBySide isWide={line.isWide}>{line.members.map(cards[kind])}</SideBySide>;
}

/** A single card takes half of the width, unless `isWide` is set. */
export const SideBySide = ({ isWide, children }: { isWide?: boolean; children: ReactNode }) => (
  <View style={styles.line}>
    {children}
    {Children.count(children) === 1 && !isWide && <View style={styles.gap} />}
  </View>
);

export const CardLineSkeleton = ({ kind }: { kind: StarList['kind'] }) => {
  // Cards of rooms are taken as square, the others as `RATIO` times their width.
  const ratio = kind === 'rooms' ? 1 : RATIO;
  return (
    <SideBySide>
      <FaceCardSkeleton ratio={ratio} />
      <FaceCardSkeleton ratio={ratio} />
    </SideBySide>
  );
};

/**
 * If `ww` is 390, `space.l` 16 and `space.m` 12, a card is (390 - 32 - 12) / 2 = 173 wide, and the
 * line is 173 times `RATIO` plus 12 high.
 */
const { space } = getTheme();
/** The approximate height, including the space below. */
export const CARD_LINE = (RATIO * (ww - 2 * space.l - space.m)) / 2 + space.m;
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingBottom: space.m,
  },
  gap: { flex: 1 },
});
