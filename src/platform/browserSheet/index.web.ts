export const showSafari = (url: string): void => void window.open(url, '_blank', 'noopener');

/** The tab belongs to the member. */
export const dismissSafari = (): void => {};
