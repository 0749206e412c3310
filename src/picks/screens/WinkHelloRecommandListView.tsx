/*
 * Shows the topics it is given as a group of radio rows and reports the index of the pressed row
 * through setSelectIndex. It keeps a choice of its own for the mark, and it neither closes itself
 * nor sends anything.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { CheckRow } from '@/ui/CheckRow';
import { SceneContainer } from '@/ui/SceneContainer';

/** The topics from which the hello's is chosen. */
export default function WinkHelloRecommandListView({
  selectIndex,
  selectItems,
  setSelectIndex,
}: ScreenProps<'views.WinkHelloRecommandListView'>) {
  useScreenTracking('WinkHelloRecommandList');
  // selectIndex counts only at the first render. After that this state moves the mark, whatever
  // the opener passes.
  const [chosen, choose] = useState(selectIndex);
  return (
    <SceneContainer>
      <ScrollView>
        <View role="radiogroup" aria-label={Strings.winkHelloView_recommandListTitle}>
          {selectItems.map((topic, place) => (
            <CheckRow
              key={topic.id}
              title={topic.title}
              isChosen={place === chosen}
              onPress={() => {
                choose(place);
                setSelectIndex(place);
              }}
            />
          ))}
        </View>
      </ScrollView>
    </SceneContainer>
  );
}
