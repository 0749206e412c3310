import { createStore } from '../createStore';

/** The list that the star tab has to show next. The tab takes it from here, and empties it. */
export const wantedStarList = createStore<'whoViewsU' | undefined>(undefined);
