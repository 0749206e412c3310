/** Browsers act as an Android phone, or as an iPhone with `?phone=ios` in the address. */
export const os: 'ios' | 'android' =
  new URLSearchParams(globalThis.location?.search).get('phone') === 'ios' ? 'ios' : 'android';
export const isIOS = os === 'ios';
export const isAndroid = os === 'android';
