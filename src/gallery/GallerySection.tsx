import { lazy, Suspense, useMemo } from 'react';
import type { ScreenProps } from '@/platform/navigator/types';
import { sections } from './sections';

export default function GallerySection({
  navigator,
  section,
}: ScreenProps<'views.GallerySection'>) {
  const Section = useMemo(() => lazy(sections[section]), [section]);
  return (
    <Suspense>
      <Section navigator={navigator} />
    </Suspense>
  );
}
