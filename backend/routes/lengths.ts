/** How much the app lets members write. The service takes no more. */
export const LONGEST_NAME = 20;
export const LONGEST_INTRO = 300;
/** Names under which the app knows what it lets members choose from. */
export const LONGEST_CHOICE = 50;
/** Languages, interests and the like. */
export const MOST_CHOICES = 50;
/** On a profile. */
export const MOST_PICTURES = 6;
