/*
 * Shows the gender options as a list of radio rows, sets the screen's title and hands each pressed
 * value to the caller, which does the saving.
 */
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { CheckRow } from '@/ui/CheckRow';
import { SceneContainer } from '@/ui/SceneContainer';

/** The choice of the preferred gender. Every press saves it. */
export default function GenderView({
  navigator,
  options,
  selectedIndex,
  update,
}: ScreenProps<'views.GenderView'>) {
  useScreenTracking('GenderView');
  useEffect(() => navigator.setTitle(Strings.gender), [navigator]);
  // The caller's index counts for the first render alone; afterwards the mark follows the presses
  // here.
  const [chosen, choose] = useState(selectedIndex);
  return (
    <SceneContainer>
      <ScrollView role="radiogroup">
        {options.map(({ title, value }, index) => (
          <CheckRow
            key={value}
            title={title}
            isChosen={index === chosen}
            onPress={() => {
              // The mark moves at once and doesn't wait for the outcome of update, which gets the
              // option's value, not its index.
              choose(index);
              update(value);
            }}
          />
        ))}
      </ScrollView>
    </SceneContainer>
  );
}
