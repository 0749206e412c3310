/*
 * Shows the host's top donors in a sheet. The donors are fetched, sorted, turned into User models
 * and ranked, with equalMe picking out the member's own row. For each ranked donor, besideDonors
 * then supplies the place, the amount and, for the first three, a coloured face.
 */
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import { NO_PLACE, PlaceCell } from '@/rankings/PlaceCell';
import { type Ranked, ranked } from '@/rankings/ranked';
import { faceOf } from '@/ui/faceOf';
import { winnerColor } from '@/ui/winnerColor';
import { LEAST } from '../../host/donors';
import type { PanelProps } from '../../panels/createPanels';
import { PanelSheet } from '../../panels/PanelSheet';
import { useRoom } from '../../room/useRoom';
import { WinnerFace } from '../WinnerFace';
import { Sent } from './components/amounts';
import { FACE, RankingList } from './components/RankingList';
import { useRanking } from './state/useRanking';

declare module '../../panels/createPanels' {
  interface RoomPanels {
    /** This month's top donors of the host. */
    knight: Record<never, never>;
  }
}

function besideDonors({ entry, place }: Ranked<User>) {
  const { catnip = 0 } = entry;
  // Below LEAST a donor keeps the position in the list but shows NO_PLACE in the quiet colour. In
  // the first three positions the coloured ring stays, without the crown.
  const hasPlace = catnip >= LEAST;
  // Place 4 and later have no colour. The spread of undefined below then adds nothing, so no face
  // is given for these rows.
  const color = winnerColor[place - 1]?.defaultColor;
  return {
    lead: (
      <PlaceCell color={hasPlace ? color : text.quiet}>{hasPlace ? place : NO_PLACE}</PlaceCell>
    ),
    trailing: <Sent cans={commafy(Math.floor(catnip))} />,
    ...(color && {
      face: <WinnerFace place={place} source={faceOf(entry)} size={FACE} hasCrown={hasPlace} />,
    }),
  };
}

export default function DonorRanking({ close }: PanelProps) {
  const { hostInfo } = useRoom();
  const list = useRanking('donors', async () => {
    const users = await hostInfo.fetchDonators();
    // Its result is not used: it works on the fetched array itself, and so must run before ranked
    // gives out the places.
    hostInfo.sortTopThree(users);
    return ranked(ModelMapper(users, User), equalMe);
  });
  return (
    <PanelSheet
      title={Strings.angelRadioView_leaderboard}
      description={Strings.angelRadioView_leaderboardSubTitle}
      close={close}
    >
      <RankingList list={list} parts={besideDonors} hidesCampaign />
    </PanelSheet>
  );
}

const { text } = getTheme();
