/*
 * Shows one scrolling list of choices and reports the chosen one. The list works with ids, so the
 * page turns the chosen object into its id on the way in and looks the object up again on the way
 * out.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { ChoiceList } from '@/auth/onboarding/ChoiceList';
import { getTheme } from '@/core/Theme';
import { SceneContainer } from '@/ui/SceneContainer';

interface PickerPageProps<Choice> {
  title: string;
  choices: readonly Choice[];
  chosen?: Choice;
  /**
   * Gets undefined when the list reports an id that matches no choice.
   */
  onChoose: (choice?: Choice) => void;
}

/** A question with the same rows as at the registration. */
export const PickerPage = <Choice extends { id: string; text: string }>({
  title,
  choices,
  chosen,
  onChoose,
}: PickerPageProps<Choice>) => (
  <SceneContainer>
    <ScrollView contentContainerStyle={styles.page}>
      <ChoiceList
        title={title}
        choices={choices}
        chosen={chosen?.id}
        onChoose={(id) => onChoose(choices.find((choice) => choice.id === id))}
      />
    </ScrollView>
  </SceneContainer>
);

const { space } = getTheme();
const styles = StyleSheet.create({ page: { padding: space.l, paddingTop: space.xl } });
