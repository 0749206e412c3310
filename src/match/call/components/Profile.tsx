/*
 * Shows the stranger's head with name, chips and notices, under the limits set in the member's own
 * configuration. A hook asks the server for what the partner object lacks, once after mounting,
 * and its state fills in the nickname and extra chips when the answers arrive. Single details can
 * be hidden, but a nickname is shown whatever hide_name says. The call status picks the notices.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { VoiceTypeTags } from '@/auth/onboarding/VoiceTypeTags';
import { WantTargetLabel } from '@/auth/onboarding/WantTargetLabel';
import { Head } from '@/call/stage/Head';
import { LineNotice, useIsAlone } from '@/call/stage/LineNotice';
import { Notice } from '@/call/stage/Notice';
import { entryOf } from '@/core/entryOf';
import { quietly } from '@/core/quietly';
import { isInUS } from '@/core/session/languages';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Mate } from '@/models/Mate';
import type { User } from '@/models/User';
import { AgeChip, Chip } from '@/ui/Chip';
import { MatchStatus } from '../state/MatchStatus';

interface ProfileProps {
  mate: Mate;
  partner: User;
  status: MatchStatus;
  showAboutMe: () => void;
}

interface Tag {
  icon?: string;
  text: string;
  backgroundColor?: string;
}

/** Details that the server adds to the partner: a nickname for strangers, their wishes, and their kind of voice. */
function useMore({ id = 0 }: Mate, partner: User) {
  const isNicknamed = Boolean(useUser()?.enableMatchRandomNickname);
  const [nickname, setNickname] = useState(partner.randomNickname ?? '');
  const [tags, setTags] = useState<readonly Tag[]>([]);
  const load = useEffectEvent(() => {
    const client = ApiClient.sharedInstance();
    // A nickname that came with the partner saves the request. The call is not awaited, so the
    // tags load beside it.
    if (isNicknamed && !nickname)
      quietly(async () => setNickname((await client.fetchRandomNickname(id)).name ?? ''));
    quietly(async () => {
      const { target_label, voice_type } = await client.getUserTargetLabel({
        user_id: partner.id ?? 0,
      });
      // The target label comes before the voice type; one that turns out undefined is dropped
      // below and gives no chip.
      const found = [entryOf(WantTargetLabel, target_label), entryOf(VoiceTypeTags, voice_type)];
      setTags(found.filter((tag) => tag !== undefined));
    });
  });
  // Runs on mounting only, so another partner needs a fresh mount to get a nickname and tags of
  // their own.
  useEffect(() => load(), []);
  return { isNicknamed, nickname, tags };
}

const distanceOf = (partner: User) => {
  // A missing distance counts as 1 and so goes to distanceDisplay. Outside the US 0.25 becomes 250
  // followed by Strings.m, with fractions rounded down.
  const { distance = 1 } = partner;
  return distance < 1 && !isInUS()
    ? `${Math.floor(1000 * distance)}${Strings.m}`
    : partner.distanceDisplay();
};

const { WaitConnecting, Talking, WaitTooLong, OtherIsBusy } = MatchStatus;

/** The stranger's profile, and hints about the connection. */
export function Profile({ mate, partner, status, showAboutMe }: ProfileProps) {
  const { isNicknamed, nickname, tags } = useMore(mate, partner);
  const isAlone = useIsAlone();
  const { hide_name, hide_age, hide_distance, hide_intro } = useUser()?.hideMatcherConfig ?? {};
  const distance = !hide_distance && distanceOf(partner);
  // A hidden name gives false, which becomes undefined for Head; a nickname that is still loading
  // gives an empty string.
  const name = isNicknamed ? nickname : !hide_name && partner.name;
  // A nicknamed partner can be opened even when hide_intro is set.
  const mayOpen = isNicknamed || !hide_intro;

  return (
    <Head
      name={name === false ? undefined : name}
      more={mayOpen ? { open: showAboutMe, isAnywhere: isNicknamed } : undefined}
      chips={
        <>
          {!hide_age && <AgeChip user={partner} />}
          {distance && <Chip text={distance} />}
          {tags.map(({ icon = '', text, backgroundColor }) => (
            <Chip key={text} text={`${icon} ${text}`.trim()} colour={backgroundColor} />
          ))}
        </>
      }
    >
      {partner.safeMode && (status === WaitConnecting || status === Talking) && (
        <Notice text={Strings.matchView_disableSexyContent} colour="rgb(196,44,110)" />
      )}
      {status === WaitTooLong && <Notice text={Strings.matchStatusConnectingFail} />}
      {status === OtherIsBusy && <Notice text={Strings.otherSideIsBusy} />}
      {status === Talking && <LineNotice isAlone={isAlone} />}
    </Head>
  );
}
