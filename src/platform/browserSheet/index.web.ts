export const showSafari = (url: string): void => void window.open(url, '_blank', 'noopener');

/** A page can't close it. */
export const dismissSafari = (): void => {};
