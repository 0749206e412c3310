/** The named dialogs, which nobody needs before the first one opens. */
export const catalog = async () =>
  (await import('@/ui/dialogs/catalog/DialogCatalog')).DialogCatalog;
