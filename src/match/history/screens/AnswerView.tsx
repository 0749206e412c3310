/*
 * Steps through the questions by counting `place` up and writes the chosen answer into the
 * question object itself. Once no question is found at `place`, the answers go out through the
 * socket in 'Realtime' mode and through an API call otherwise. The outcome arrives in the API
 * reply or in the 'challenge' event and fills `result`, which switches the page to the final text.
 * A match that came with it waits in `mate` until the member leaves.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { reasonOf } from '@/core/reasonOf';
import { SECOND } from '@/core/time/units';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useEvent } from '@/core/useEvent';
import { useProgressHud } from '@/core/useProgressHud';
import { Strings } from '@/i18n/Strings';
import { Mate } from '@/models/Mate';
import { ModelMapper } from '@/models/ModelMapper';
import type { ScreenProps } from '@/platform/navigator/types';
import { runningTime } from '@/platform/runningTime';
import { SocketManager } from '@/realtime/SocketManager';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { NamedColors } from '@/ui/NamedColors';
import { textStyles } from '@/ui/textStyles';
import { QuizCountdown } from '../components/QuizCountdown';
import { QuizPage } from '../components/QuizPage';

/** Asks the questions in turn. After the time limit the first answer counts. */
export default function AnswerView({
  navigator,
  challenge,
  mode,
  answerCallback,
}: ScreenProps<'views.AnswerView'>) {
  useScreenView('AnswerView');
  const { isHudVisible, showProgressHUD, dismissProgressHUD } = useProgressHud();
  // `runningTime` is passed uncalled, so React calls it for the first render and the quiz keeps
  // one starting time through all questions.
  const [openedAt] = useState(runningTime);
  const [place, setPlace] = useState(0);
  const [result, setResult] = useState<string>();
  const [mate, setMate] = useState<Mate | null>(null);
  const question = challenge.findQuestion(place);
  const isRealtime = mode === 'Realtime';

  async function handIn() {
    showProgressHUD();
    try {
      // The answers sit in `challenge`, not in this call, so a retry from the alert hands in the
      // same ones.
      const reply = await ApiClient.sharedInstance().handinChallenge(
        challenge.id ?? 0,
        challenge.answers(),
      );
      const { waiting, success } = reply.result ?? {};
      setMate(reply.mate);
      // `waiting` is tested before `success`; a reply without a `result` ends as failed.
      setResult(
        waiting ? Strings.challengeWaiting : success ? Strings.decideSuccess : Strings.decideFailed,
      );
    } catch (error) {
      Alerts.alert(reasonOf(error), undefined, Strings.retry, () => void handIn());
    } finally {
      dismissProgressHUD();
    }
  }
  const finish = useEffectEvent(() => {
    if (isRealtime) SocketManager.sharedInstance().challenge(challenge);
    else void handIn();
  });
  const isDone = !question;
  // `isDone` is the sole dependency, so renders for the HUD, the match or the result do not hand
  // the answers in again.
  useEffect(() => {
    if (isDone) finish();
  }, [isDone]);

  useEvent('challenge', (news) => {
    if (news.success) setMate(ModelMapper(news.mate, Mate));
    setResult(news.success ? Strings.decideSuccess : String(news.result ?? ''));
  });

  function answer(id?: number) {
    // The choice must be stored before the step: the last step makes `question` undefined and that
    // starts the sending.
    if (question) question.chosen = id;
    setPlace(place + 1);
  }
  // The caller hears of the match before the screen goes, and hears nothing if no match came back.
  function leave() {
    if (mate) answerCallback?.(mate);
    navigator.pop();
  }

  if (result !== undefined)
    return (
      <QuizPage text={result}>
        <Button tone="quiet" text={Strings.leave} onPress={leave} />
      </QuizPage>
    );
  // The wait is what the whole quiz has left: with a `totalInterval` of 60 and 22.7 seconds gone,
  // it is 60 - 22 = 38.
  if (!question)
    return (
      <QuizPage>
        {isRealtime && (
          <QuizCountdown
            seconds={challenge.totalInterval - Math.floor((runningTime() - openedAt) / SECOND)}
            text={Strings.challengeWaitCountdown}
            onEnd={() => setResult(Strings.challengeNoResponse)}
          />
        )}
        {isHudVisible && <LoadingOverlay />}
      </QuizPage>
    );
  const isAboutMe = challenge.askMe(place);
  // The countdown has `place` as its key, so the next question gets a fresh one instead of the
  // rest of the last. When it ends, the first answer is stored, or undefined if the question has
  // none.
  return (
    <QuizPage
      text={isAboutMe ? Strings.askYourself : Strings.guessMatcher}
      colour={isAboutMe ? NamedColors.LightBlue : NamedColors.LightRed}
    >
      <Text role="heading" style={[textStyles.title, { textAlign: 'center' }]}>
        {question.content}
      </Text>
      {question.answers?.map(({ id, content = '' }) => (
        <Button
          key={id}
          tone="quiet"
          text={content}
          onPress={() => answer(id)}
          style={styles.answer}
        />
      ))}
      <QuizCountdown
        key={place}
        seconds={challenge.waitInterval ?? 0}
        text={Strings.answerCountdown}
        onEnd={() => answer(question.answers?.[0]?.id)}
      />
    </QuizPage>
  );
}

/** Darker than the page, whatever colour that has. */
const styles = StyleSheet.create({ answer: { backgroundColor: 'rgba(0,0,0,0.24)' } });
