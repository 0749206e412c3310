/*
 * Picks the input that fits the current step and wires it to the onboarding state. Each input
 * shows its value from `answers`, and most hand a new one to `answer` as an object with just the
 * field of that step. Birthday and picture differ: their inputs only ask the screen to open a
 * picker, and the result does not pass through here.
 */
import { RegisterBtn } from '@/core/tracking/ButtonNames';
import type { Navigator } from '@/platform/navigator/types';
import { PhotoTips } from '../../pictures/PhotoTips';
import { PictureTarget } from '../../pictures/PictureTarget';
import { BirthdayField } from '../BirthdayField';
import { ChoiceList } from '../ChoiceList';
import { GenderTiles } from '../GenderTiles';
import type { Step } from '../state/Steps';
import type { Onboarding } from '../state/useOnboarding';
import { NameField } from './NameField';
import { SurveyList } from './SurveyList';

interface ControlProps {
  step: Step;
  onboarding: Onboarding;
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
  askBirthday: () => void;
  pickPicture: () => void;
  /** The screen has come to rest, so that the keyboard may come. */
  hasArrived: boolean;
}

/** Takes the answer of one step. */
export function Control({ step, onboarding, ...props }: ControlProps) {
  const { answers, answer, move, languages } = onboarding;
  // Switching on `step.id` also narrows the type of `step`, which is what makes
  // `step.showFlatList` available in the list cases.
  switch (step.id) {
    // The one step that moves on from its own input, when the keyboard's key is pressed.
    case 'name':
      return (
        <NameField
          name={answers.name}
          onChange={(name) => answer({ name })}
          onDone={() => move('on')}
          hasArrived={props.hasArrived}
        />
      );
    case 'gender':
      return <GenderTiles gender={answers.gender} onChoose={(gender) => answer({ gender })} />;
    case 'birthday':
      return <BirthdayField birthday={answers.birthday} onPress={props.askBirthday} />;
    // The choices come from the onboarding state and not from the step as in the other lists. A
    // language without a localized name still gets a row, with empty text.
    case 'language':
      return (
        <ChoiceList
          title={step.showFlatList.title}
          choices={languages.map(({ lang_id, localized_name = '' }) => ({
            id: lang_id,
            text: localized_name,
          }))}
          chosen={answers.language}
          onChoose={(language) => answer({ language })}
        />
      );
    case 'voice_type':
      return (
        <ChoiceList
          title={step.showFlatList.title}
          choices={step.showFlatList.list}
          chosen={answers.voiceType}
          onChoose={(voiceType) => answer({ voiceType })}
        />
      );
    // The press is tracked before the picker opens, so it counts even when the member picks
    // nothing.
    case 'avatar':
      return (
        <>
          <PictureTarget
            path={answers.avatar?.path}
            onPress={() => {
              props.buttonClickEvent(RegisterBtn.add_photo);
              props.pickPicture();
            }}
          />
          <PhotoTips />
        </>
      );
    case 'wantTarget':
      return (
        <ChoiceList
          title={step.showFlatList.title}
          choices={step.showFlatList.list}
          chosen={answers.wantTarget}
          onChoose={(wantTarget) => answer({ wantTarget })}
        />
      );
    case 'survey':
      return (
        <SurveyList
          answer={answers.survey}
          onAnswer={(survey) => answer({ survey })}
          navigator={props.navigator}
        />
      );
    // Steps without an input here draw nothing, and so does a new step id until it gets a case
    // above.
    default:
      return null;
  }
}
