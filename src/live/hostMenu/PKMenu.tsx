/*
 * Lists the ways into a contest: random matching, inviting someone and reading the rules. The
 * first two need enough time on air and a user who is not banned, while the rules can be opened
 * regardless. Pressing a row closes the menu before its action runs.
 */
import { isARLanguage, isKOLanguage, isZHLanguage } from '@/core/session/languages';
import { settings } from '@/core/settings';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { SheetRow, SheetRows } from '@/ui/panel/SheetRow';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { useRoom } from '../room/useRoom';

declare module '../panels/createPanels' {
  interface RoomPanels {
    pkMenu: Record<never, never>;
  }
}

/** The least time on air before a contest. */
const WARM_UP_SECONDS = 600;

function rulesPage(): string {
  // The first match wins and other languages get the English page. Korean gives the path
  // /pk_kr/pk_kr_p1.html.
  const region = isZHLanguage() ? 'tw' : isKOLanguage() ? 'kr' : isARLanguage() ? 'arab' : 'en';
  return `${settings.EVENT_PAGE_DOMAIN}/pk_${region}/pk_${region}_p1.html`;
}

/** The kinds of contest to choose from. */
export default function PKMenu({ close }: PanelProps) {
  const { navigator, pk, clock, missions } = useRoom();
  const earlier = missions.tally.usePart(({ earlierSeconds }) => earlierSeconds);
  // Seconds from an earlier run add to the clock, and the limit itself is enough: 540 + 60 is
  // warm, 599 is not.
  const isWarm = clock.usePart(({ seconds }) => earlier + seconds >= WARM_UP_SECONDS);
  // A user or configuration that is not there counts as not banned.
  const isBanned = Boolean(useUser()?.streamRoomPkConfig?.is_banned);
  const { onPKRandomMatch, disablePKRandom, coolDownTime } = pk.pairing.use();
  const mayCompete = isWarm && !isBanned;

  const then = (run: () => void) => () => {
    close();
    run();
  };
  const invite = () =>
    navigator.push({
      screen: 'views.PKInvitationListView',
      title: Strings.angelRadioView_pkInvite,
    });
  const explain = () =>
    navigator.push({
      screen: 'views.BrowserView',
      title: Strings.angelRadioView_pkDescription,
      passProps: { url: rulesPage() },
    });
  // A running search comes first, as its row then cancels it. Otherwise a cool-down shows
  // coolDownTime. The row itself is disabled whenever disablePKRandom is set, whatever the label.
  const search = onPKRandomMatch
    ? Strings.angelRadioView_pkPairCancel
    : disablePKRandom
      ? Strings.formatString(Strings.angelRadioView_pkPairCountDown, coolDownTime)
      : Strings.angelRadioView_pkPair;
  return (
    <PanelSheet
      title={Strings.angelRadioView_pk}
      description={isWarm ? undefined : Strings.pkAfterWarmUp}
      close={close}
    >
      <SheetRows>
        <SheetRow
          text={search}
          disabled={!mayCompete || disablePKRandom}
          onPress={then(() => void pk.pairing.setPKRandomMatch(!onPKRandomMatch))}
        />
        <SheetRow
          text={Strings.angelRadioView_pkInvite}
          disabled={!mayCompete}
          onPress={then(invite)}
        />
        <SheetRow text={Strings.angelRadioView_pkDescription} onPress={then(explain)} />
      </SheetRows>
    </PanelSheet>
  );
}
