/*
 * Shows a call in which the partner is a recording. `useRecordedCall` holds the call and hands
 * over its status, its seconds and its actions; the screen keeps no state of its own and only maps
 * these to the head, the stage and the foot. The status picks the scene, the text or clock in the
 * foot, and which buttons have a handler. The same `seconds` feeds the drawing around the faces
 * and the clock, so the two can't drift apart.
 */
import { StyleSheet, Text, View } from 'react-native';
import { RoundButton } from '@/call/RoundButton';
import { SpeakerSwitch } from '@/call/SpeakerSwitch';
import { Head } from '@/call/stage/Head';
import { Pair } from '@/call/stage/Pair';
import { RunningTime } from '@/call/stage/RunningTime';
import { TalkPage } from '@/call/stage/TalkPage';
import { Constants } from '@/core/Constants';
import { isInUS } from '@/core/session/languages';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { MILES_PER_KM } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { StatusText } from '@/platform/spoken';
import { Chip } from '@/ui/Chip';
import { faceOf } from '@/ui/faceOf';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { AudioQuality } from '../components/AudioQuality';
import { sceneOf } from '../components/sceneOf';
import type { RecordedMate } from '../RecordedMate';
import { MatchStatus } from '../state/MatchStatus';
import { useRecordedCall } from '../state/useRecordedCall';

const { WaitConnecting, Talking, MatcherLeave } = MatchStatus;
const { TALK_SECOND } = Constants;

/**
 * Takes kilometres and rounds down, so a partner never seems farther away than they are: 0.45
 * gives 450 metres, 5.7 gives 5 kilometres. In the US the metre step is left out, and 5 km becomes
 * 3 miles.
 */
function distanceOf({ distance, reward_type }: RecordedMate): string | undefined {
  // The comparison with `undefined` lets a distance of 0 through, which is shown as 0. A partner
  // with a `reward_type` gets no distance, whatever the record says.
  if (distance === undefined || reward_type) return;
  if (isInUS()) return `${Math.floor(distance * MILES_PER_KM)} ${Strings.mile}`;
  return distance < 1
    ? `${Math.floor(distance * 1000)} ${Strings.m}`
    : `${Math.floor(distance)} ${Strings.km}`;
}

/** A call with a recorded voice, which may bring a prize. */
export default function FakeMatchView({ mate, navigator }: ScreenProps<'views.FakeMatchView'>) {
  const me = useUser();
  // `seconds` counts the talk upwards, while the screen shows what is left: at 0 the share drawn
  // is 1, halfway it is 0.5, and at `TALK_SECOND` both the share and the clock reach 0.
  const { status, seconds, switchSpeaker, report, close } = useRecordedCall(mate, navigator);
  // Reporting needs a running talk. Hanging up is also possible once the partner has left, but has
  // no handler while the call is still connecting.
  const isTalking = status === Talking;
  const distance = distanceOf(mate);
  // The recorded partner has a flat `avatar_url`, so the address is wrapped as a `picture` before
  // `faceOf` gets the partner.
  const picture = { url: mate.avatar_url };
  return (
    <SceneContainer isDark>
      <TalkPage
        head={
          <>
            <View style={styles.quality}>
              <AudioQuality />
            </View>
            <Head
              name={`${mate.name ?? ''}${mate.name && mate.age ? `   ${mate.age}${Strings.yearsOld}` : ''}`}
              chips={distance && <Chip text={`📍 ${distance}`} />}
            />
          </>
        }
        stage={({ reach }) => (
          <Pair
            scene={sceneOf(status)}
            reach={reach}
            me={faceOf(me, 'profile', 'large')}
            partner={faceOf({ ...mate, picture }, 'stranger', 'large')}
            time={(draw) => draw(1 - seconds / TALK_SECOND)}
          />
        )}
        foot={
          <View style={styles.foot}>
            {isTalking ? (
              <View>
                <Text style={[textStyles.small, styles.text]}>
                  {Strings.formatString(Strings.matchTimeDesc, TALK_SECOND / 60)}
                </Text>
                <RunningTime seconds={TALK_SECOND - seconds} />
              </View>
            ) : (
              <StatusText style={[textStyles.large, styles.text]}>
                {status === WaitConnecting ? `${Strings.calling}...` : Strings.matchStatusLeave}
              </StatusText>
            )}
            <View style={styles.controls}>
              <RoundButton
                icon="icon_report"
                label={Strings.matchView_tpoicReport}
                onPress={isTalking ? report : undefined}
              />
              <SpeakerSwitch isTalking={isTalking} turn={switchSpeaker} />
              <RoundButton
                icon="icon_hand_up"
                label={Strings.matchView_hangup}
                colour={getTheme().olRed}
                onPress={isTalking || status === MatcherLeave ? close : undefined}
              />
            </View>
          </View>
        }
      />
    </SceneContainer>
  );
}

/**
 * Read once, when the module loads, and shared by all renders.
 */
const { space } = getTheme();
const styles = StyleSheet.create({
  quality: { alignItems: 'center', paddingBottom: space.s },
  text: { textAlign: 'center' },
  foot: { gap: space.xl },
  controls: { flexDirection: 'row', justifyContent: 'center', paddingHorizontal: space.m },
});
