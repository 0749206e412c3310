import type { MainScreen } from './MainScreen';

/**
 * Something that the app has to tell or to offer to a member who comes in. Answers whether it has done so: then all
 * others wait for the next time. What it remembers of it, it notes down only then.
 */
export type Occasion = (screen: MainScreen) => Promise<boolean | undefined>;
