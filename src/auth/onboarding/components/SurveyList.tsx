/*
 * Shows the survey's answers as rows and hands the id of the chosen one to `onAnswer`. A press on
 * the `ad` row answers nothing yet: it opens a sheet, and the pick made there is the answer. No
 * choice is kept here, so the marked row and its detail text both follow from `answer`.
 */
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Choices } from '../ChoiceList';
import { Steps } from '../state/Steps';
import type { SurveyAnswer } from '../state/Survey';
import { ChoiceRow } from './ChoiceRow';

const { title, list, sheetList } = Steps.Survey.showFlatList;

interface SurveyListProps {
  answer?: SurveyAnswer;
  onAnswer: (answer: SurveyAnswer) => void;
  navigator: Navigator;
}

/** How the member has found the app; advertisements are told apart in a sheet of their own. */
export function SurveyList({ answer, onAnswer, navigator }: SurveyListProps) {
  // With `ad_tiktok` as the answer this finds its entry, which marks the `ad` row and gives it its
  // detail text. With `other` it is undefined.
  const advertisement = sheetList.find(({ id }) => id === answer);
  // The sheet tells a position in `items`, which has the order of `sheetList`. A position without
  // an entry changes nothing.
  const askWhich = () =>
    ActionSheet.show(
      { title: Strings.surveyAdTitle, items: sheetList.map(({ text }) => text) },
      (index) => sheetList[index] && onAnswer(sheetList[index].id),
      navigator,
    );
  return (
    <Choices title={title}>
      {list.map(({ id, text }) =>
        id === 'ad' ? (
          <ChoiceRow
            key={id}
            text={text}
            detail={advertisement?.text ?? Strings.surveyChoose}
            detailColor={advertisement ? getTheme().olBlue : getTheme().text.quiet}
            isChosen={Boolean(advertisement)}
            onPress={askWhich}
          />
        ) : (
          <ChoiceRow key={id} text={text} isChosen={id === answer} onPress={() => onAnswer(id)} />
        ),
      )}
    </Choices>
  );
}
