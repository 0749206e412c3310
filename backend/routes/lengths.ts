/** How much the app lets members write. The service takes no more. */
export const LONGEST_NAME = 20;
export const LONGEST_INTRO = 300;
