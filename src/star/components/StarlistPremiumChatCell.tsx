/*
 * Draws a paid host as a card whose two press areas can swap their meaning. The user's
 * premiumChatGridConfig decides whether the card itself calls the host or opens them, and whether
 * a voice button is offered. The member supplies the face, price and chips, while the list's
 * context travels with the member into callMember and openMember.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getAngelCategory } from '@/core/config/categories';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { toWhom } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { readAsOne } from '@/platform/spoken';
import { Chip } from '@/ui/Chip';
import { FaceCard } from '@/ui/FaceCard';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import { Spoken } from '@/ui/Spoken';
import { textStyles } from '@/ui/textStyles';
import { callMember, openMember } from '../state/press';
import { PINK, Price, StatusChip, subjectOf } from './hostSigns';
import { useListed } from './Listed';
import { RATIO } from './StarGridCell';
import { goalOf } from './signs';
import { VoiceIntro } from './VoiceIntro';

/** A paid host in a grid, with their voice and a call button. */
export const StarlistPremiumChatCell = memo(function StarlistPremiumChatCell({
  member,
}: {
  member: User;
}) {
  const list = useListed();
  const me = useUser();
  // Without a user or a config both switches are undefined: a press then opens the member, and no
  // voice button appears.
  const { call_directly, enable_audio_intro } = me?.premiumChatGridConfig ?? {};
  const { name, allowVideoCall, voice } = member;
  const isFree = Boolean(me?.shouldShowFreeAngel(false, member));
  // The subject gives way when the host is free and allows video calls. A free host without video
  // shows both chips, and a host who is not free shows the subject if one matches their category.
  const subject = !(allowVideoCall && isFree) && subjectOf(member, getAngelCategory());
  const pressed = { ...list, member };
  // openMember returns a promise that nobody here waits for, hence the void.
  const visit = () => void openMember(pressed);
  // With call_directly the card calls and its foot opens the member, so the member stays within
  // reach. Otherwise the card opens them and the foot gets no handler. The spoken text and the
  // cover for a press appear in the first case, to announce the call.
  return (
    <FaceCard
      source={faceOf(member, 'profile', 'card')}
      ratio={RATIO}
      onPress={call_directly ? () => callMember(pressed) : visit}
      pressed={call_directly && <CallCover />}
      chips={
        <>
          {call_directly && <Spoken>{toWhom(Strings.callMe, name)}</Spoken>}
          {isFree && <Chip text={Strings.preimumChatCell_free} colour={PINK} />}
          {subject && <Chip text={subject} colour={solid.blue} />}
          <View style={styles.status}>
            <StatusChip busy={member.busy} />
          </View>
        </>
      }
      onFootPress={call_directly ? visit : undefined}
      action={
        enable_audio_intro && voice && <VoiceIntro voice={voice} navigator={list.navigator} />
      }
    >
      <Text numberOfLines={1} style={textStyles.strong}>
        {[name, goalOf(member)?.icon].filter(Boolean).join(' ')}
      </Text>
      <View style={styles.line}>
        <Price host={member} />
        {allowVideoCall && (
          <View {...readAsOne} role="img" aria-label={Strings.preimumChatCell_video}>
            <Icon name="icon_video" size={16} />
          </View>
        )}
      </View>
    </FaceCard>
  );
});

/** Shown during a press. */
const CallCover = () => (
  <View style={styles.cover}>
    <Icon name="icon_call" size={32} color={button.start.ink} />
    <Text style={[textStyles.strong, { color: button.start.ink }]}>{Strings.callMe}</Text>
  </View>
);

/**
 * These constants stand below the components that use them. That works because they are read
 * during rendering, after the module has run to its end; code that runs while the module loads
 * could not use them above this line.
 */
const { button, solid, space } = getTheme();
const styles = StyleSheet.create({
  status: { marginStart: 'auto' },
  line: { flexDirection: 'row', gap: space.s },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,229,155,0.8)',
  },
});
