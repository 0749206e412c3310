/*
 * Fetches one page of pending matches on opening and lists them with a text and the buttons that
 * fit their state. A decision and a finished quiz both end in `replace`, which swaps the changed
 * match into the rows without another fetch. The requests run through `withHud`, which shows the
 * overlay and reports failures.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useProgressHud } from '@/core/useProgressHud';
import { Strings } from '@/i18n/Strings';
import { Mate } from '@/models/Mate';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { ListRow } from '@/ui/ListRow';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { MateAction } from '../components/MateRow';

const { MatchState } = Mate;
const details: { readonly [state: number]: string } = {
  [MatchState.Undecided]: Strings.pleaseDecide,
  [MatchState.Waiting]: Strings.waitingDecide,
  [MatchState.Wrong]: Strings.decideWrong,
  [MatchState.Notmatch]: Strings.decideNotmatch,
  [MatchState.NeedExam]: Strings.decideNeedExam,
  [MatchState.WaitExam]: Strings.decideWaitExam,
  [MatchState.Success]: Strings.decideSuccess,
  [MatchState.Failed]: Strings.decideFailed,
};
/**
 * The one fetch starts at offset 0 and no further page is asked for, so this is also the most rows
 * requested.
 */
const COUNT = 40;

/** Matches whose two may have to pass a quiz to become friends. */
export default function DecideView({ navigator }: ScreenProps<'views.DecideView'>) {
  useScreenView('DecideView');
  const { isHudVisible, showProgressHUD, dismissProgressHUD } = useProgressHud();
  const [mates, setMates] = useState<readonly Mate[]>([]);
  // The updater form works on the newest rows, which matters because the quiz calls this long
  // after the render that passed it on. A match whose id is not in the list changes nothing.
  const replace = (mate: Mate) =>
    setMates((rows) => rows.map((row) => (row.id === mate.id ? mate : row)));

  // Errors end here in an alert, so callers can drop the promise. The overlay goes away after
  // success and failure alike.
  async function withHud(request: () => Promise<void>, onFailure?: () => void) {
    showProgressHUD();
    try {
      await request();
    } catch (error) {
      Alerts.failure(error, onFailure);
    } finally {
      dismissProgressHUD();
    }
  }
  const client = ApiClient.sharedInstance();
  // Without rows there is nothing to do here, so a failed load passes on a way to leave the
  // screen.
  const load = useEffectEvent(() =>
    withHud(
      async () => setMates(await client.fetchPendingMates({ limit: COUNT, offset: 0 })),
      () => navigator.pop(),
    ),
  );
  // `void` hides the promise from React, which accepts nothing but a cleanup function from an
  // effect.
  useEffect(() => void load(), []);

  const decide = ({ id = 0 }: Mate, decision: 'yes' | 'no') =>
    withHud(async () => replace(await client.decideMate(id, decision)));
  // `replace` travels through the question screen to the answer screen, which calls it on leaving
  // if it holds a match. 'NotRealtime' makes that screen hand in by API call.
  const takeQuiz = ({ challengeId = 0 }: Mate) =>
    navigator.push({
      screen: 'views.QuestionView',
      passProps: { challenge_id: challengeId, mode: 'NotRealtime', answerCallback: replace },
    });

  const actionsOf = (mate: Mate) => {
    // A needed quiz comes before the general test, which would otherwise return null for it.
    // Waiting, for example, passes the first test, stops at the second and shows its text alone.
    if (mate.matchState === MatchState.NeedExam)
      return <Button text={Strings.doExam} onPress={() => takeQuiz(mate)} />;
    if (mate.matchState !== MatchState.Undecided) return null;
    return (
      <View style={styles.actions}>
        <MateAction
          icon="icon_heart"
          label={Strings.dialogTemplates_forumCreateHintAgree}
          onPress={() => decide(mate, 'yes')}
        />
        <MateAction
          isQuiet
          icon="icon_close"
          label={Strings.matchView_reject}
          onPress={() => decide(mate, 'no')}
        />
      </View>
    );
  };
  return (
    <>
      <FlatList
        data={mates}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <ListRow
            title={item.other?.display() ?? ''}
            detail={details[item.matchState ?? 0]}
            trailing={actionsOf(item)}
          />
        )}
      />
      {isHudVisible && <LoadingOverlay />}
    </>
  );
}

const styles = StyleSheet.create({ actions: { flexDirection: 'row', gap: 8 } });
