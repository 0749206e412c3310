/*
 * Starts the gallery as an app of its own: it registers the screens, sets the language, and opens
 * the gallery's first page.
 */
import { registerScreens } from '@/app/screens';
import { Strings } from '@/i18n/Strings';
import { dropFirstPicture, followLanguage } from '@/platform/launch';
import { register, startSingleScreen } from '@/platform/navigator/navigator';
import type { ScreenLoaders, ScreenName } from '@/platform/navigator/types';
import type { SectionName } from './sections';

/** The gallery shows every shared component in all its states. It is part of the tested build, not of the product's. */
interface GalleryScreens {
  'views.Gallery': object;
  'views.GallerySection': { section: SectionName };
  'views.GalleryDialog': { text: string; close?: () => void };
}

/**
 * Merges the gallery's screens into the navigator's own list, so their names and props are
 * type-checked like the others.
 */
declare module '@/platform/navigator/types' {
  interface Screens extends GalleryScreens {}
}

const loaders: ScreenLoaders<GalleryScreens> = {
  'views.Gallery': () => import('./Gallery'),
  'views.GallerySection': () => import('./GallerySection'),
  'views.GalleryDialog': () => import('./GalleryDialog'),
};

// Registration comes before the start, which opens a screen by its name.
registerScreens();
// Object.entries widens the keys to string, hence the cast.
for (const [name, loader] of Object.entries(loaders)) register(name as ScreenName, loader);
followLanguage(Strings.language);
startSingleScreen({ screen: 'views.Gallery', title: 'Gallery' });
dropFirstPicture();
