/*
 * Lists who has given the most in this room. The totals are read from the room's gift state, so
 * nothing is fetched here and the list follows the gifts as they come in. ranked adds places and
 * marks the member's own row, and Giver draws each one. With no gifts yet, Nobody shows the member
 * without a place and a text instead.
 */
import { StyleSheet, Text, View } from 'react-native';
import { equalMe } from '@/core/session/member';
import { getTheme, hh } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { NO_PLACE, PlaceCell } from '@/rankings/PlaceCell';
import { ranked } from '@/rankings/ranked';
import type { Speaker } from '@/realtime/Speaker';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { textStyles } from '@/ui/textStyles';
import type { PanelProps } from '../../panels/createPanels';
import { PanelSheet } from '../../panels/PanelSheet';
import { roomFace } from '../../room/roomFace';
import { useRoom } from '../../room/useRoom';
import { PersonRow } from '../components/PersonRow';
import { openPerson } from '../openPerson';
import { Sent } from './components/amounts';
import { FACE } from './components/RankingList';

declare module '../../panels/createPanels' {
  interface RoomPanels {
    /** The top donors in this room. */
    giftRank: Record<never, never>;
  }
}

export default function GiftRanking({ close }: PanelProps) {
  const { gifts } = useRoom();
  const ranking = gifts.totals.usePart(({ giftRanking }) => giftRanking);
  // With infinity as the limit, no number of givers is too large for it.
  const rows = ranked(ranking, ({ user }) => equalMe(user), { places: Number.POSITIVE_INFINITY });
  return (
    <PanelSheet
      title={Strings.angelRadioView_giftRank}
      description={Strings.angelRadioView_giftRankDesc}
      close={close}
    >
      <View style={styles.list}>
        {rows.map(({ key, entry, place, isFeatured }) => (
          <Giver
            key={key}
            user={entry.user}
            cans={entry.catnip_sent}
            place={place}
            isFeatured={isFeatured}
          />
        ))}
        {rows.length === 0 && <Nobody />}
      </View>
    </PanelSheet>
  );
}

interface GiverProps {
  /**
   * Missing when the total comes without its giver.
   */
  user?: Speaker;
  cans: number;
  place: number;
  isFeatured: boolean;
}

/**
 * Without a user, empty objects stand in for the person, so the row still shows its place and
 * amount. The press handler is then undefined, as there is no profile to open.
 */
function Giver({ user, cans, place, isFeatured }: GiverProps) {
  const room = useRoom();
  return (
    <PersonRow
      lead={<PlaceCell>{place}</PlaceCell>}
      face={<Avatar source={roomFace(user ?? {})} size={FACE} />}
      person={user ?? {}}
      detail={<Sent cans={cans} />}
      isFeatured={isFeatured}
      onPress={user && (() => openPerson(room, user))}
    />
  );
}

/** The member could be the first. */
function Nobody() {
  // May be missing, and the row then has no name.
  const me = useUser();
  // The row is featured like the member's own row in a filled ranking, but has no press handler
  // and leads nowhere.
  return (
    <>
      <PersonRow
        lead={<PlaceCell>{NO_PLACE}</PlaceCell>}
        face={<Avatar source={faceOf(me)} size={FACE} />}
        person={{ name: me?.name }}
        detail={<Sent cans={0} />}
        isFeatured
      />
      <Text style={[textStyles.body, styles.nobody]}>{Strings.angelRadioView_noOneSendGift}</Text>
    </>
  );
}

const { space } = getTheme();
/**
 * The minimum height keeps the sheet from shrinking around a single row: with hh at 800 the list
 * is at least 320 high.
 */
const styles = StyleSheet.create({
  list: { minHeight: hh * 0.4 },
  nobody: { textAlign: 'center', paddingTop: space.xxl },
});
