/*
 * Fetches a quiz by its id, counts down its introduction and then pushes the answer screen. The
 * fetched object, the mode and the callback go on to that screen, which writes the answers into
 * this same object.
 */
import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { useScreenView } from '@/core/tracking/useScreenView';
import { Strings } from '@/i18n/Strings';
import type { Challenge } from '@/models/Challenge';
import type { ScreenProps } from '@/platform/navigator/types';
import { QuizCountdown } from '../components/QuizCountdown';
import { QuizPage } from '../components/QuizPage';

/** Loads the quiz of a match, with a countdown before it. */
export default function QuestionView({
  navigator,
  challenge_id,
  mode,
  answerCallback,
}: ScreenProps<'views.QuestionView'>) {
  useScreenView('QuestionView');
  const [challenge, setChallenge] = useState<Challenge>();
  // The result of `quietly` goes back to React, so it has to be nothing or a cleanup function.
  // Another `challenge_id` fetches again.
  useEffect(
    () =>
      quietly(async () =>
        setChallenge(await ApiClient.sharedInstance().fetchChallenge(challenge_id)),
      ),
    [challenge_id],
  );
  if (!challenge) return <QuizPage text={Strings.questionFetch} />;
  const begin = () =>
    navigator.push({
      screen: 'views.AnswerView',
      passProps: { challenge, mode, answerCallback },
    });
  // The countdown is mounted once the quiz is here, so loading time is not taken from it.
  return (
    <QuizPage text={Strings.questionIntro}>
      <QuizCountdown
        seconds={challenge.introduceInterval ?? 0}
        text={Strings.challengeCountdown}
        onEnd={begin}
      />
    </QuizPage>
  );
}
