/** A browser enlarges whole pages. */
export const keepFontSizes = (): void => {};
