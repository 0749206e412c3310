/*
 * Builds the fields that a screen's events carry: its name, then whatever the details table picks
 * from the properties it was opened with. A screen without an entry in the table gets its name
 * alone.
 */
import type { Fields } from '@/platform/trackers/types';
import type { Id } from '../session/state';
import type { TrackedScreen } from './TrackedScreen';

/** The properties that tell one opening of a screen from another. */
export interface Described {
  type?: unknown;
  tagName?: string;
  item?: { id?: Id };
  url?: string;
  mate?: { id?: Id };
  name?: string | null;
  userId?: Id;
  viewFrom?: string;
}

const byType = ({ type }: Described) => ({ screen_variant: type });
const byAddress = ({ url }: Described) => ({ url });

const details: { readonly [N in TrackedScreen]?: (props: Described) => Fields } = {
  SignInView: byType,
  PurchaseIntroViewV2: byType,
  BrowserView: byType,
  HashtagListView: ({ tagName }) => ({ screen_variant: tagName }),
  // The item may be missing, and reading its id would then throw, so the field is left out.
  IntroductoryView: ({ item }) => (item ? { screen_variant: item.id } : {}),
  GalleryBrowserView: byAddress,
  WaveBrowserView: byAddress,
  MatchView: ({ mate }) => (mate ? { mate_id: mate.id } : {}),
  Dialog: ({ name }) => ({ dialog_name: name }),
  // The member's id travels as dialog_name here. An empty or missing viewFrom adds no field:
  // userId 5 from 'forum' gives dialog_name 5 and view_from 'forum'.
  ProfileView: ({ userId, viewFrom }) => ({
    dialog_name: userId,
    ...(viewFrom && { view_from: viewFrom }),
  }),
};

/** What every event of a screen says about where it happened. */
export const screenContext = (screen: TrackedScreen, props: Described): Fields => ({
  screen_name: screen,
  ...details[screen]?.(props),
});
