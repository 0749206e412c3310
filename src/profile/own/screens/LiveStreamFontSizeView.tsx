/*
 * Lets the member pick the font size for live streams from a list of which one row is checked.
 * Storing the size is the caller's work, through `onValueChange`.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { ScreenProps } from '@/platform/navigator/types';
import { CheckRow } from '@/ui/CheckRow';
import { SceneContainer } from '@/ui/SceneContainer';

export default function LiveStreamFontSizeView({
  items,
  selected,
  onValueChange,
}: ScreenProps<'views.LiveStreamFontSizeView'>) {
  useScreenTracking('LiveStreamFontSizeView');
  // `selected` only sets the starting row. The check moves when the caller runs the `done`
  // callback, so until then the old size stays marked.
  const [size, setSize] = useState(selected);
  return (
    <SceneContainer>
      <ScrollView role="radiogroup">
        {items.map(({ label, value }) => (
          <CheckRow
            key={value}
            title={label}
            isChosen={value === size}
            onPress={() => onValueChange(value, () => setSize(value))}
          />
        ))}
      </ScrollView>
    </SceneContainer>
  );
}
