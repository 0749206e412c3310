/** The placeholder for a name, which is drawn separately. */
export const NAME = '\n';
