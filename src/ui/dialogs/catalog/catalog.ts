/** Loads the named dialogs when the first one is needed: `(await catalog()).guestVerified(navigator)`. */
export const catalog = async () => (await import('./DialogCatalog')).DialogCatalog;
