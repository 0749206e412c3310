/*
 * Leads from the title picture through five questions and a recording to a cat. useRun holds the
 * step, the answers and the percentage, and the screen draws the part that belongs to the current
 * scenario. Taps go back to it through game.happen, the recording through useSample. When the run
 * asks for a reading, appraise turns the answers into the appraisal that the result shows.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { OrlemCatDivinationBtn, VoiceDivinationBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { usePassing } from '@/core/usePassing';
import { Loop } from '@/platform/loop';
import type { ScreenProps } from '@/platform/navigator/types';
import { Analysis } from '../components/Analysis';
import { CatResult } from '../components/CatResult';
import { Foot, Way } from '../components/Foot';
import { HoldButton } from '../components/HoldButton';
import { KeyVisual } from '../components/KeyVisual';
import { Asked, Question } from '../components/Question';
import { Stage } from '../components/Stage';
import { cats } from '../content/cats';
import { type Appraisal, appraise } from '../state/appraisal';
import { catPen } from '../state/catCard';
import { useCatSharing } from '../state/useCatSharing';
import { useEcho } from '../state/useEcho';
import { useRun } from '../state/useRun';
import { useSample } from '../state/useSample';

/**
 * The pictures are put together once, when the module loads, and not on each render.
 */
const { piece } = catPen;
const { look, questions } = cats;
const pictures = {
  visual: piece('img_orlem_cat_event_divination_key_visual'),
  ground: piece('img_orlem_cat_divination_cat_bg'),
  thinking: piece('img_orlem_cat_divination_loading_bg'),
};

/**
 * Cats 1 to 5 ask the questions and cat 6 asks for the meow. The cast hides other numbers from the
 * compiler, so callers must stay in that range.
 */
const askingCat = (number: number) =>
  piece(`img_orlem_cat_divination_question_cat_${number as 1 | 2 | 3 | 4 | 5 | 6}`);

/** Five questions and one meow, and everybody knows what cat they are. */
export default function OrlemCatDivinationView({
  navigator,
}: ScreenProps<'views.OrlemCatDivinationView'>) {
  const { buttonClickEvent: report } = useScreenTracking('OrlemCatDivinationView');
  // Kept in state because appraise draws the hearts from ranges; working it out while rendering
  // could change the card under the reader's eyes.
  const [appraisal, setAppraisal] = useState<Appraisal>();
  const [note, say] = usePassing<string>();
  const game = useRun(cats.rules, {
    report: (step) => report(OrlemCatDivinationBtn[step]),
    tooShort: () => say(cats.tooShort),
    read: (answers) => setAppraisal(appraise(answers)),
  });
  const { scenario, chosen, heldAt, percent } = game.run;
  const isOver = scenario === 'Result_View';
  const { voice, press, release } = useSample(game, navigator);
  // The voice is handed on only in the result view; until then useEcho gets undefined. What it
  // returns goes to the sharing below.
  const silence = useEcho(isOver ? voice : undefined);
  const { card, isBusy, save, share } = useCatSharing({ voice, silence, report, navigator });

  // The count of answers given is also the index of the next question: after two answers
  // questions[2] is shown, the third, asked by cat 3. After five there is none left, which the
  // check on question below allows for.
  const number = chosen.length;
  const question = questions[number];
  // Calls say without a text first, so that a warning about a recording that was too short need
  // not stand beside the next attempt. The handler doesn't wait for press.
  function hold() {
    say();
    void press();
  }
  function keep() {
    report(VoiceDivinationBtn.ClickSave);
    save(() => say(cats.saved));
  }
  // The old appraisal stays in state until the next reading replaces it; the test for isOver keeps
  // it from being drawn during the new run.
  function playAgain() {
    report(OrlemCatDivinationBtn.ClickReplay);
    game.happen('replay');
  }

  // A note has one place at a time: beside the record button while recording, and on the stage
  // once there is a result. While isBusy, saving and sharing are blocked, but playing again is
  // not.
  return (
    <Stage
      ground={pictures.ground}
      title={isOver ? cats.result : undefined}
      isOver={isOver}
      leave={() => navigator.close()}
      note={isOver ? note : undefined}
    >
      {scenario === 'Key_Visual' && (
        <>
          <KeyVisual of={pictures.visual} title={cats.title} promise={cats.promise} />
          <View>
            <Loop from={{ opacity: 0 }} to={{ opacity: 1 }} ms={1500} swings style={styles.glow} />
            <Foot look={look}>
              <Way look={look} text={cats.start} onPress={() => game.happen('start')} />
            </Foot>
          </View>
        </>
      )}
      {scenario === 'Card_View' && question && (
        <Question
          key={number}
          cat={askingCat(number + 1)}
          text={question.text}
          answers={question.answers}
          choose={(answer) => game.happen('choose', answer)}
        />
      )}
      {scenario === 'Record_View' && (
        <>
          <View style={styles.asked}>
            <Asked cat={askingCat(6)} text={cats.prompt} />
          </View>
          <HoldButton
            look={look}
            label={cats.record}
            hint={cats.hold}
            isHeld={heldAt !== undefined}
            note={note}
            press={hold}
            release={release}
          />
        </>
      )}
      {scenario === 'Loading_View' && <Analysis of={pictures.thinking} percent={percent} />}
      {isOver && appraisal && (
        <>
          <CatResult ref={card} of={appraisal} />
          <Foot look={look}>
            <Way
              look={look}
              icon="icon_download"
              text={cats.save}
              disabled={isBusy}
              onPress={keep}
            />
            <Way
              look={look}
              icon="icon_share"
              text={cats.share}
              disabled={isBusy}
              onPress={share}
            />
            <Way look={look} icon="icon_replay" text={cats.replay} onPress={playAgain} />
          </Foot>
        </>
      )}
    </Stage>
  );
}

const { space } = getTheme();
/**
 * The glow fills the View that wraps it together with the foot, and it comes first there, so the
 * foot is drawn over it.
 */
const styles = StyleSheet.create({
  glow: { ...StyleSheet.absoluteFill, boxShadow: '0 0 32px 4px rgba(255,241,220,0.55)' },
  asked: { flex: 1, justifyContent: 'center', padding: space.xl, paddingTop: 0 },
});
