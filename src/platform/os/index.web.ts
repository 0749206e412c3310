/** A browser plays an Android phone, with `?phone=ios` in its address an iPhone. */
export const os: 'ios' | 'android' =
  new URLSearchParams(globalThis.location?.search).get('phone') === 'ios' ? 'ios' : 'android';
export const isIOS = os === 'ios';
export const isAndroid = os === 'android';
