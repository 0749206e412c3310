import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RoundButton } from '@/call/RoundButton';
import { Pair } from '@/call/stage/Pair';
import { Constants } from '@/core/Constants';
import { isInUS } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { MILES_PER_KM } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { AudioQuality } from '../components/AudioQuality';
import { sceneOf } from '../components/sceneOf';
import type { RecordedMate } from '../RecordedMate';
import { MatchStatus } from '../state/MatchStatus';
import { useRecordedCall } from '../state/useRecordedCall';

const { WaitConnecting, Talking, MatcherLeave } = MatchStatus;
const { TALK_SECOND } = Constants;

function distanceOf({ distance = 0 }: RecordedMate): string {
  if (isInUS()) return `${Math.floor(distance * MILES_PER_KM)} ${Strings.mile}`;
  return distance < 1
    ? `${Math.floor(distance * 1000)} ${Strings.m}`
    : `${Math.floor(distance)} ${Strings.km}`;
}

/** A partner whose voice was recorded, and who may have a present. */
export default function FakeMatchView({ mate, navigator }: ScreenProps<'views.FakeMatchView'>) {
  const { status, seconds, isLoud, toggleSpeaker, report, close } = useRecordedCall(
    mate,
    navigator,
  );
  const { top, bottom } = useSafeAreaInsets();
  const isTalking = status === Talking;
  const gendered = mate.gender ? ImageAssets.pic2 : ImageAssets.pic1;
  return (
    <SceneContainer>
      <View style={[styles.page, { paddingTop: top + space.l, paddingBottom: bottom + space.xl }]}>
        <AudioQuality />
        <Text numberOfLines={2} role="heading" style={[textStyles.large, styles.text]}>
          {mate.name}
          {mate.name && mate.age ? `   ${mate.age}${Strings.yearsOld}` : ''}
        </Text>
        {!mate.reward_type && <Text style={textStyles.small}>{distanceOf(mate)}</Text>}
        <View style={styles.stage}>
          <Pair
            scene={sceneOf(status)}
            reach={130}
            me={session.user?.getProfilePicture() ?? gendered}
            partner={mate.avatar_url ? { uri: mate.avatar_url } : gendered}
            timeLeft={1 - seconds / TALK_SECOND}
            isLate={false}
          />
        </View>
        {isTalking ? (
          <>
            <Text role="timer" style={textStyles.display}>
              {secondFormatter(TALK_SECOND - seconds)}
            </Text>
            <Text style={textStyles.small}>
              {Strings.formatString(Strings.matchTimeDesc, TALK_SECOND / 60)}
            </Text>
          </>
        ) : (
          <Text role="status" style={textStyles.large}>
            {status === WaitConnecting ? `${Strings.calling}...` : Strings.matchStatusLeave}
          </Text>
        )}
        <View style={styles.controls}>
          <RoundButton
            icon="icon_report"
            label={Strings.matchView_tpoicReport}
            onPress={isTalking ? report : undefined}
          />
          <RoundButton
            icon="icon_hand_up"
            label={Strings.matchView_hangup}
            colour={getTheme().olRed}
            onPress={isTalking || status === MatcherLeave ? close : undefined}
          />
          <RoundButton
            icon="icon_speaker"
            label={Strings.speakerSwitch_speakerStatus}
            isOn={isLoud}
            onPress={isTalking ? toggleSpeaker : undefined}
          />
        </View>
      </View>
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: space.s },
  text: { textAlign: 'center' },
  stage: { flex: 1, alignSelf: 'stretch' },
  controls: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.l,
    paddingTop: space.l,
  },
});
