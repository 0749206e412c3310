/*
 * Shows one ranking of couples, without periods. RankedList hands the first three hosts to the
 * podium and draws the others through CoupleRow. Both read the partner from the host's donator, so
 * one User stands for the whole couple.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { NamedRow } from '@/ui/NamedRow';
import { textStyles } from '@/ui/textStyles';
import { PlaceCell } from '../PlaceCell';
import { coupleRanking } from '../state/rankings';
import { CouplePodium } from './CouplePodium';
import { Hearts } from './Hearts';
import { RankedList, ROW } from './RankedList';

/** Couples, by how much one has given the other. */
export function CoupleRanking() {
  const [list] = useState(coupleRanking);
  return (
    <RankedList
      list={list}
      podium={(first) => <CouplePodium first={first} />}
      draw={({ entry, place }) => <CoupleRow host={entry} place={place} />}
      empty={Strings.leaderboardView_empty}
    />
  );
}

/**
 * The second face is pulled 10 over the first, so two faces of 44 take up 78. The host's name is
 * the title and the donator's stands below it.
 */
const CoupleRow = ({ host, place }: { host: User; place: number }) => (
  <NamedRow
    name={host.name}
    lead={<PlaceCell>{place}</PlaceCell>}
    face={
      <View style={styles.faces}>
        <Avatar source={faceOf(host)} size={FACE} />
        <View style={styles.second}>
          <Avatar source={faceOf(host.donator)} size={FACE} />
        </View>
      </View>
    }
    trailing={<Hearts catnip={host.catnip} />}
    style={styles.row}
  >
    <Text numberOfLines={1} style={textStyles.small}>
      {host.donator?.name}
    </Text>
  </NamedRow>
);

const FACE = 44;
/**
 * The height has to match the ROW that RankedList gives the list as its row height.
 */
const styles = StyleSheet.create({
  row: { minHeight: ROW },
  faces: { flexDirection: 'row' },
  second: { marginStart: -10 },
});
