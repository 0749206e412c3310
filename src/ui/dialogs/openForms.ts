/** The dialogs in which something is sent once, the newest of each place. */
const open = new Map<string, { readonly dismiss: () => void }>();

/**
 * What is sent from a form may turn out to have arrived after the member has read that there is no connection. By then
 * the form may be open again for another try, which would send the same twice: `arrive` of `sendOnce` closes it by its
 * place.
 */
export const openForms = {
  keep: (place: string, form: { readonly dismiss: () => void }): void => void open.set(place, form),
  close: (place: string): void => open.get(place)?.dismiss(),
};
