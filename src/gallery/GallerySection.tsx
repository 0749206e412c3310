import { type ComponentType, type LazyExoticComponent, lazy, Suspense } from 'react';
import type { Navigator, ScreenProps } from '@/platform/navigator/types';
import { type SectionName, sections } from './sections';

/** Made once, so that a section that has been opened stands at once when it is opened again. */
const components = Object.fromEntries(
  Object.entries(sections).map(([name, load]) => [name, lazy(load)]),
) as Record<SectionName, LazyExoticComponent<ComponentType<{ navigator: Navigator }>>>;

export default function GallerySection({
  navigator,
  section,
}: ScreenProps<'views.GallerySection'>) {
  const Section = components[section];
  return (
    <Suspense>
      <Section navigator={navigator} />
    </Suspense>
  );
}
