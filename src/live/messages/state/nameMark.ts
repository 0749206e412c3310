/** Stands in a text for somebody's name, which is drawn by itself. */
export const NAME = '\n';
