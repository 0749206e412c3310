const LINK = /^(https?:\/\/)?([a-z0-9-]+\.)+[a-z]{2,}(:\d+)?(\/.*)?$/i;

/** Whether a member's text can stand as a link. Most people leave out `https://`. */
export const isLinkAddress = (text: string): boolean => LINK.test(text);

/** The whole address of such a link. */
export const fullAddress = (link: string): string =>
  /^https?:\/\//i.test(link) ? link : `https://${link}`;
