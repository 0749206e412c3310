import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { VoiceTypeTags } from '@/auth/onboarding/VoiceTypeTags';
import { WantTargetLabel } from '@/auth/onboarding/WantTargetLabel';
import { Head } from '@/call/stage/Head';
import { quietly } from '@/core/quietly';
import { isInUS } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Mate } from '@/models/Mate';
import type { User } from '@/models/User';
import { AgeChip, Chip } from '@/ui/Chip';
import { textStyles } from '@/ui/textStyles';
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

const entryOf = (table: Readonly<Record<string, Tag>>, id = '') =>
  Object.hasOwn(table, id) ? table[id] : undefined;

/** What the server adds to the partner's record: a name for strangers, whom they hope to meet, and their voice. */
function useMore({ id = 0 }: Mate, partner: User) {
  const isNicknamed = Boolean(session.user?.enableMatchRandomNickname);
  const [nickname, setNickname] = useState(partner.randomNickname ?? '');
  const [tags, setTags] = useState<readonly Tag[]>([]);
  const load = useEffectEvent(() => {
    const client = ApiClient.sharedInstance();
    if (isNicknamed && !nickname)
      quietly(async () => setNickname((await client.fetchRandomNickname(id)).name ?? ''));
    quietly(async () => {
      const { target_label, voice_type } = await client.getUserTargetLabel({
        user_id: partner.id ?? 0,
      });
      const found = [entryOf(WantTargetLabel, target_label), entryOf(VoiceTypeTags, voice_type)];
      setTags(found.filter((tag) => tag !== undefined));
    });
  });
  useEffect(() => load(), []);
  return { isNicknamed, nickname, tags };
}

const distanceOf = (partner: User) => {
  const { distance = 1 } = partner;
  return distance < 1 && !isInUS()
    ? `${Math.floor(1000 * distance)}${Strings.m}`
    : partner.distanceDisplay();
};

const { WaitConnecting, Talking, WaitTooLong, OtherIsBusy } = MatchStatus;

/** Who the stranger is, and what there is to know about the line. */
export function Profile({ mate, partner, status, showAboutMe }: ProfileProps) {
  const { isNicknamed, nickname, tags } = useMore(mate, partner);
  const { hide_name, hide_age, hide_distance, hide_intro } = session.user?.hideMatcherConfig ?? {};
  const distance = !hide_distance && distanceOf(partner);
  const name = isNicknamed ? nickname : !hide_name && partner.name;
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
        <Text style={[textStyles.small, styles.notice, styles.safe]}>
          {Strings.matchView_disableSexyContent}
        </Text>
      )}
      {(status === WaitTooLong || status === OtherIsBusy) && (
        <Text role="status" style={[textStyles.small, styles.notice]}>
          {status === WaitTooLong ? Strings.matchStatusConnectingFail : Strings.otherSideIsBusy}
        </Text>
      )}
    </Head>
  );
}

const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  // The stage below keeps its place.
  notice: {
    position: 'absolute',
    top: '100%',
    marginTop: space.m,
    overflow: 'hidden',
    paddingHorizontal: space.m,
    paddingVertical: 6,
    borderRadius: radius.m,
    textAlign: 'center',
    color: 'white',
    backgroundColor: surface.fill,
  },
  safe: { backgroundColor: 'rgb(196,44,110)' },
});
