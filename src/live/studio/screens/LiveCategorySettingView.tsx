/*
 * Lists the categories as radio rows and hands each choice to the opener at once, while the page
 * stays open.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { getCategoryText } from '@/core/config/categories';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { ScreenProps } from '@/platform/navigator/types';
import { CheckRow } from '@/ui/CheckRow';
import { SceneContainer } from '@/ui/SceneContainer';

export default function LiveCategorySettingView({
  items,
  selectedCatgory,
  setSelectedCatgory,
}: ScreenProps<'views.LiveCategorySettingView'>) {
  useScreenTracking('LiveCategorySettingView');
  // Starts from the opener's value and then follows the presses here. Undefined marks no row.
  const [chosen, setChosen] = useState(selectedCatgory);
  // Tells the opener and moves the mark; both are needed, as neither does the other.
  function choose(category: string) {
    setSelectedCatgory(category);
    setChosen(category);
  }
  return (
    <SceneContainer>
      <ScrollView role="radiogroup">
        {items.map((item) => (
          <CheckRow
            key={item.category}
            title={getCategoryText(item) ?? ''}
            isChosen={item.category === chosen}
            onPress={() => choose(item.category)}
          />
        ))}
      </ScrollView>
    </SceneContainer>
  );
}
