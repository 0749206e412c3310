// How much members may write and choose, in the app and at the local backend.

/** Of members and of clans. */
export const LONGEST_NAME = 20;
export const LONGEST_INTRO = 300;
/** The text on a clan's badge. */
export const SHORTEST_BADGE = 3;
export const LONGEST_BADGE = 5;
export const LONGEST_POST = 2000;
export const MOST_TAGS = 3;
/** On a profile. */
export const MOST_PICTURES = 6;
/** Names under which the app knows what it lets members choose from. */
export const LONGEST_CHOICE = 50;
/** Languages, interests and the like. */
export const MOST_CHOICES = 50;
