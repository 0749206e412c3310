/*
 * Lists the match statuses as buttons and draws the call screen in the chosen one, without a real
 * call behind it. `shown` decides between the two: undefined gives the list, a call gives the
 * screen. The handlers passed to the screen only change `shown`, so hanging up, leaving or saying
 * no leads back to the list. Partner, mate and the base call are made once and shared by all
 * states.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MatchViewDisplay } from '@/match/call/components/MatchViewDisplay';
import { HangoutFeedbackBuilder } from '@/match/call/HangoutFeedbackBuilder';
import { type MatchCall, openCall } from '@/match/call/state/call';
import { MatchStatus } from '@/match/call/state/MatchStatus';
import { Mate } from '@/models/Mate';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { GalleryButton } from './GalleryButton';

const partner = Object.assign(new User(), {
  id: 101,
  name: 'Mia',
  gender: false,
  age: 24,
  distance: 0.85,
  interests: [
    { id: 1, title: 'Night walks' },
    { id: 2, title: 'Old films' },
  ],
});
const mate = Object.assign(new Mate(), { id: 7, user: partner });
/**
 * The base that `inState` copies. Only the copy gets another status and times, so the states don't
 * affect one another.
 */
const call = openCall(
  {
    isContinued: false,
    needsApproval: false,
    hasVoice: true,
    limit: 420,
    isRestricted: false,
    autoApproves: false,
    rematches: false,
    punishes: false,
    asksForReport: false,
  },
  true,
  0,
);
/** Some seconds into each. */
const inState = (status: MatchStatus): MatchCall => ({
  ...call,
  status,
  elapsed: 2,
  talkingTime: 95,
});
/**
 * For a handler that the screen requires but that has no effect here.
 */
const nothing = () => {};

/** A match call in each of its states. */
export default function MatchCalls({ navigator }: { navigator: Navigator }) {
  const [shown, show] = useState<MatchCall>();
  if (!shown)
    return (
      <ScrollView>
        {Object.entries(MatchStatus).map(([name, status]) => (
          <GalleryButton key={name} text={name} onPress={() => show(inState(status))} />
        ))}
        <GalleryButton
          text="Why did you hang up?"
          onPress={() => new HangoutFeedbackBuilder(navigator).setMate(mate).show()}
        />
      </ScrollView>
    );
  // No clock runs: `timed` hands the same frozen call to `draw`, so the talking time stays at 95.
  // Saying yes shows DecideResponse with the decision already made, whereas complaining keeps the
  // present status and only sets `hasReported`.
  return (
    <View style={styles.page}>
      <MatchViewDisplay
        navigator={navigator}
        call={shown}
        timed={(draw) => draw(shown)}
        mate={mate}
        partner={partner}
        hangup={() => show(undefined)}
        leave={() => show(undefined)}
        yes={() => show({ ...inState(MatchStatus.DecideResponse), hasDecided: true })}
        no={() => show(undefined)}
        complain={() => show({ ...shown, hasReported: true })}
        buttonClickEvent={nothing}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
