/*
 * Draws the call's news above a row of controls, both worked out from the call's status. While the
 * two talk or the other is busy the news is a countdown, otherwise a headline and perhaps a note
 * from a table. The parts that depend on talking time are drawn through timed, which hands them a
 * call to read it from, while the rest uses the call prop. The last button hangs up, leaves or
 * only counts down; the actions themselves belong to the parent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MuteButton } from '@/call/MuteButton';
import { RoundButton } from '@/call/RoundButton';
import { SpeakerSwitch } from '@/call/SpeakerSwitch';
import { getTheme } from '@/core/Theme';
import { MatchBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import { StatusText } from '@/platform/spoken';
import { textStyles } from '@/ui/textStyles';
import type { MatchCall } from '../state/call';
import { MatchStatus } from '../state/MatchStatus';
import { REMATCH_SECONDS } from '../state/passTime';
import { Countdown } from './Countdown';

const { WaitConnecting, Talking, OtherIsBusy, MatcherLeave } = MatchStatus;
const { BeHangup, BeHangupAndMatchAgain, BeBlocked, AutoApprove } = MatchStatus;
const { DecideFailed, DecideNoResponse, WithoutDecide, FriendAway } = MatchStatus;

/** The texts above the controls: a headline, and a quieter line below it. */
const texts: { readonly [S in MatchStatus]?: readonly [MessageKey, MessageKey?] } = {
  [WaitConnecting]: ['calling'],
  [MatcherLeave]: ['matchStatusLeave'],
  [BeHangup]: ['callEnded'],
  [BeHangupAndMatchAgain]: ['matchProfile_matchAgain', 'callEnded'],
  [BeBlocked]: ['matchView_block', 'callEnded'],
  [DecideFailed]: ['matchStatusMatchFail', 'callEnded'],
  [DecideNoResponse]: ['noAnswer', 'callEnded'],
  [WithoutDecide]: ['callEnded'],
  [AutoApprove]: ['callEnded', 'matchView_phoneAutoApproveHint'],
  [FriendAway]: ['matchStatusLeave', 'becomeFriendHint'],
};

/** In these the button hangs up, otherwise it only leaves. */
const hangsUp: readonly MatchStatus[] = [WaitConnecting, Talking, OtherIsBusy];

interface PhoneProps {
  call: MatchCall;
  /**
   * Only what is drawn inside it relies on talkingTime; new parts that show the time belong in
   * there too.
   */
  timed: (draw: (call: MatchCall) => ReactNode) => ReactNode;
  hangup: () => void;
  leave: () => void;
  complain: () => void;
  showTopics: () => void;
  buttonClickEvent: (name: string) => void;
}

/** The controls of the call, and its state. */
export function Phone(props: PhoneProps) {
  const { call, timed, hangup, leave, complain, showTopics, buttonClickEvent } = props;
  const { status, terms, isApproved } = call;
  const isTalking = status === Talking;
  // After these two endings the report button keeps its place but has no action.
  const isLeading = status === BeHangupAndMatchAgain || status === BeBlocked;
  const { enableMatchTopicHint, enabledFilterLimit, genderFilterConfig } = useUser() ?? {};
  // A status without an entry, such as WaitTooLong, leaves both undefined and the space above the
  // controls empty.
  const [news, note] = texts[status] ?? [];
  // The friendship begins once the service has the app's yes.
  const isEarly = status === AutoApprove && !isApproved;

  function endCall() {
    // Decided once, so that the tracked name and the action agree: WaitConnecting tracks HangUp
    // and calls hangup, BeHangup tracks Leave and calls leave.
    const isRunning = hangsUp.includes(status);
    buttonClickEvent(isRunning ? MatchBtn.HangUp : MatchBtn.Leave);
    (isRunning ? hangup : leave)();
  }
  /** Members who filter their partners owe each one a minimum of time. */
  const owedAfter = (talkingTime: number) =>
    enabledFilterLimit && isTalking && !terms.isContinued
      ? (genderFilterConfig?.duration_per_match ?? 0) - talkingTime
      : 0;

  return (
    <View style={styles.block}>
      <View style={styles.news}>
        {isTalking || status === OtherIsBusy ? (
          timed(({ talkingTime }) => <Countdown terms={terms} talkingTime={talkingTime} />)
        ) : (
          <>
            {news && (
              <StatusText style={[textStyles.large, styles.text]}>
                {Strings.formatString(Strings[news], REMATCH_SECONDS)}
              </StatusText>
            )}
            {note && !isEarly && (
              <Text style={[textStyles.body, styles.text]}>{Strings[note]}</Text>
            )}
          </>
        )}
      </View>
      <View style={styles.controls}>
        <MuteButton isTalking={isTalking} buttonClickEvent={buttonClickEvent} />
        {enableMatchTopicHint && (
          <RoundButton
            icon="icon_topic"
            label={Strings.matchView_tpoicHint}
            onPress={isTalking ? showTopics : undefined}
          />
        )}
        <RoundButton
          icon="icon_report"
          label={Strings.matchView_tpoicReport}
          onPress={isLeading ? undefined : complain}
        />
        <SpeakerSwitch
          isTalking={isTalking || status === OtherIsBusy}
          isContinued={terms.isContinued}
          mayContinue={!terms.isContinued}
          onSwitch={(isLoud) => buttonClickEvent(isLoud ? MatchBtn.SpeakerOn : MatchBtn.SpeakerOff)}
        />
        {timed(({ talkingTime }) => {
          // With a duration_per_match of 30 and a talkingTime of 12, 18 are still owed, and the
          // button shows that count without an onPress. At 30 nothing is owed and the red button
          // takes its place. A missing duration counts as 0, so the red button is there from the
          // start.
          const owed = owedAfter(talkingTime);
          return owed > 0 ? (
            <RoundButton count={owed} label={Strings.matchView_hangup} />
          ) : (
            <RoundButton
              icon="icon_hand_up"
              label={Strings.matchView_hangup}
              colour={getTheme().olRed}
              onPress={endCall}
            />
          );
        })}
      </View>
    </View>
  );
}

/**
 * Read once when the module loads, unlike olRed, which is asked for on each draw.
 */
const { space } = getTheme();
/**
 * The news area is at least 88 high and fills from its lower end, so a short or missing text does
 * not pull the controls up.
 */
const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', gap: space.xl },
  news: { minHeight: 88, justifyContent: 'flex-end', gap: space.xs, paddingHorizontal: space.xl },
  text: { textAlign: 'center' },
  controls: {
    flexDirection: 'row',
    justifyContent: 'center',
    paddingHorizontal: space.m,
  },
});
