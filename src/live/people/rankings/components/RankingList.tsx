/*
 * Draws a ranking as a paged list of person rows at a fixed height. Each row takes its person from
 * entry, while the caller's parts function supplies what surrounds the name, so one list serves
 * different rankings. A press hands the row's person to openPerson together with the current room.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PagedList } from '@/core/createPagedList';
import { hh } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Ranked } from '@/rankings/ranked';
import { Avatar } from '@/ui/Avatar';
import { EmptyState } from '@/ui/EmptyState';
import { faceOf } from '@/ui/faceOf';
import { useWithoutBlocked } from '@/ui/members/useWithoutBlocked';
import { PagedListView } from '@/ui/PagedListView';
import { RowSkeleton } from '@/ui/RowSkeleton';
import { useRoom } from '../../../room/useRoom';
import { PersonRow } from '../../components/PersonRow';
import { openPerson } from '../../openPerson';

interface RankingListProps {
  list: PagedList<Ranked<User>>;
  /** The contents around the name. */
  parts: (row: Ranked<User>) => Partial<Record<'lead' | 'face' | 'detail' | 'trailing', ReactNode>>;
  empty?: string;
  hidesCampaign?: boolean;
}

/** Ranked members, each opening their profile. */
export function RankingList({
  list,
  parts,
  empty = Strings.noOneOnBoard,
  hidesCampaign,
}: RankingListProps) {
  const room = useRoom();
  // Entries are matched by the id of the user inside the row, since a ranked row wraps its user in
  // entry.
  useWithoutBlocked(list, ({ entry }) => entry.id);
  return (
    <View style={styles.list}>
      <PagedListView
        list={list}
        rowHeight={ROW}
        skeleton={<RowSkeleton face={FACE} height={ROW} />}
        empty={<EmptyState title={empty} />}
        draw={(row) => {
          const { id = '', name, gender, profilePicture } = row.entry;
          // The thumbnail is preferred; the full picture is the fallback, and with neither the
          // avatar stays undefined. In the row below, parts is spread after face, so a face from
          // the caller replaces the default one.
          const avatar = profilePicture?.thumb?.url ?? profilePicture?.url;
          return (
            <PersonRow
              person={row.entry}
              face={<Avatar source={faceOf(row.entry)} size={FACE} />}
              {...parts(row)}
              hidesCampaign={hidesCampaign}
              isFeatured={row.isFeatured}
              onPress={() => openPerson(room, { id, name, gender, avatar })}
            />
          );
        }}
      />
    </View>
  );
}

export const FACE = 40;
/**
 * The list and its skeleton share this height, so both must change together.
 */
const ROW = 60;
const styles = StyleSheet.create({ list: { height: hh * 0.55 } });
