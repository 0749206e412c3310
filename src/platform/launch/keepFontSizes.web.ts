/** Browsers zoom whole pages instead. */
export const keepFontSizes = (): void => {};
