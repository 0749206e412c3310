import { settings } from '@/core/settings';

/** Whether a page's link opens another app, such as a store. */
export function leadsOut(url: string): boolean {
  const { hostname } = new URL(url);
  return settings.OUTSIDE_LINKS.split(' ').some((mark) =>
    mark.includes('.') ? `.${hostname}`.endsWith(`.${mark}`) : url.includes(mark),
  );
}
