/*
 * Lists the keys of sections as buttons; a press pushes the section screen with that key as both
 * title and prop. Object.keys returns plain strings, hence the cast back to SectionName.
 */
import { ScrollView } from 'react-native';
import type { ScreenProps } from '@/platform/navigator/types';
import { GalleryButton } from './GalleryButton';
import { type SectionName, sections } from './sections';

export default function Gallery({ navigator }: ScreenProps<'views.Gallery'>) {
  return (
    <ScrollView>
      {(Object.keys(sections) as SectionName[]).map((section) => (
        <GalleryButton
          key={section}
          text={section}
          onPress={() =>
            navigator.push({
              screen: 'views.GallerySection',
              title: section,
              passProps: { section },
            })
          }
        />
      ))}
    </ScrollView>
  );
}
