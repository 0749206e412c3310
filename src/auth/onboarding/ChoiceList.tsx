/*
 * Draws a titled radio group with one `ChoiceRow` per answer. `Choices` is the frame and takes any
 * rows as children, while `ChoiceList` fills it from plain data. Neither keeps the choice: it
 * comes in as `chosen` and a press goes out through `onChoose`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';
import { ChoiceRow } from './components/ChoiceRow';

/** A question over its answers. */
export const Choices = ({ title, children }: { title: string; children: ReactNode }) => (
  <View role="radiogroup" aria-label={title} style={styles.list}>
    <Text role="heading" style={[textStyles.title, styles.title]}>
      {title}
    </Text>
    {children}
  </View>
);

interface ChoiceListProps<Id> {
  title: string;
  choices: readonly { id: Id; icon?: string; text: string }[];
  chosen?: Id;
  onChoose: (id: Id) => void;
}

/**
 * Ids also serve as keys, so they must be unique within the list. The match is strict: a `chosen`
 * of '1' does not mark the choice with id 1.
 */
export const ChoiceList = <Id extends string | number>({
  title,
  choices,
  chosen,
  onChoose,
}: ChoiceListProps<Id>) => (
  <Choices title={title}>
    {choices.map(({ id, icon, text }) => (
      <ChoiceRow
        key={id}
        text={icon ? `${icon} ${text}` : text}
        isChosen={id === chosen}
        onPress={() => onChoose(id)}
      />
    ))}
  </Choices>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  list: { gap: space.s },
  title: { alignSelf: 'flex-start', marginBottom: space.xs },
});
