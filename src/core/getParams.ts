/** The parameters in an address as they stand there, without decoding; of two with one name the later counts. */
export const getParams = (url = ''): Record<string, string> =>
  Object.fromEntries(
    Array.from(url.matchAll(/[?&]([^=#]+)=([^&#]*)/g), ([, name = '', value = '']) => [
      name,
      value,
    ]),
  );
