import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { NamedRow } from '@/ui/NamedRow';
import { PlaceCell } from '../PlaceCell';
import type { Ranked } from '../ranked';
import { coupleRanking } from '../state/rankings';
import { CouplePodium } from './CouplePodium';
import { Hearts } from './Hearts';
import { RankedList, ROW } from './RankedList';

/** Two who belong together, by what one has given the other. */
export function CoupleRanking() {
  const [list] = useState(coupleRanking);
  return (
    <RankedList
      list={list}
      podium={(first) => <CouplePodium first={first} />}
      draw={(row) => <CoupleRow {...row} />}
      empty={Strings.leaderboardView_empty}
    />
  );
}

const CoupleRow = ({ entry, place }: Ranked<User>) => (
  <NamedRow
    name={entry.name}
    detail={entry.donator?.name}
    lead={<PlaceCell>{place}</PlaceCell>}
    face={
      <View style={styles.faces}>
        <Avatar source={faceOf(entry)} size={FACE} />
        <View style={styles.second}>
          <Avatar source={faceOf(entry.donator)} size={FACE} />
        </View>
      </View>
    }
    trailing={<Hearts catnip={entry.catnip} />}
    style={styles.row}
  />
);

const FACE = 44;
const styles = StyleSheet.create({
  row: { minHeight: ROW },
  faces: { flexDirection: 'row' },
  second: { marginStart: -10 },
});
