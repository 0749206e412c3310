/** The named dialogs, which nobody needs before the first one opens: `(await catalog()).guestVerified(navigator)`. */
export const catalog = async () => (await import('./DialogCatalog')).DialogCatalog;
