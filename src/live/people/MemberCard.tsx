/*
 * Shows one person of the room in a sheet. The opener's data fills it first, and usePerson then
 * supplies the profile, the badges and whether loading failed, which the details and the actions
 * below draw from. Every way out goes through one leave function, which returns to the list of
 * viewers if the card came from there and closes the sheet otherwise.
 */
import { sameId } from '@/core/sameId';
import { equalMe } from '@/core/session/member';
import { useEvent } from '@/core/useEvent';
import { shortName } from '@/core/wording';
import { HonorBadgePanel } from '@/decorations/HonorBadgePanel';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { IconButton } from '@/ui/IconButton';
import { BLOCK, ReportService } from '@/ui/members/ReportService';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { useRoom } from '../room/useRoom';
import { CardActions } from './components/CardActions';
import { PersonDetails } from './components/PersonDetails';
import type { Person } from './state/Person';
import { usePerson } from './usePerson';

interface MemberCardProps extends Person {
  /** It was opened from the list of viewers. */
  fromViewers?: boolean;
}

declare module '../panels/createPanels' {
  interface RoomPanels {
    /** A member in the room. Data from the opener shows at once. */
    memberCard: MemberCardProps;
  }
}

export default function MemberCard({
  close,
  fromViewers = false,
  ...person
}: MemberCardProps & PanelProps) {
  const { navigator, messages, panels } = useRoom();
  // Returns to the list of viewers.
  const leave = fromViewers ? () => panels.showPanel('viewers', {}) : close;
  // The opener's data without close and fromViewers. Its name stays the title until a loaded one
  // replaces it.
  const known = usePerson(person);
  const { user, badges, ofHost, hasFailed, load } = known;
  const name = user?.name ?? person.name ?? '';
  // Other members' changes are ignored; a change for this person makes the card leave.
  useEvent('blockUserChanged', (id) => sameId(id, person.id) && leave());
  const report = () =>
    new ReportService(person.id, navigator).blockUser((reason) => {
      // A mere block ends here: only other reasons are passed to the room's messages and leave the
      // card.
      if (reason === BLOCK) return;
      messages.report(person.id);
      leave();
    });
  // The own card has no report button. Retry appears only when loading failed with no user to
  // show, so a loaded profile stays in view after a failure.
  return (
    <PanelSheet
      title={shortName(name)}
      start={
        !equalMe(person) && (
          <IconButton icon="icon_report" size={20} label={Strings.reportRoom} onPress={report} />
        )
      }
      close={leave}
      foot={<CardActions person={{ ...person, name }} known={known} fromViewers={fromViewers} />}
    >
      <PersonDetails person={person} user={user} ofHost={ofHost} />
      {badges && <HonorBadgePanel list={badges} navigator={navigator} />}
      {hasFailed && !user && <Button tone="plain" text={Strings.retry} onPress={load} />}
    </PanelSheet>
  );
}
