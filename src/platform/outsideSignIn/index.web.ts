/*
 * Signs members in on the web by opening a provider's page in a popup and waiting for its message.
 * The provider methods all go through `ask`, which ends with a token or as cancelled, and then
 * drops its timer and listener together.
 */
import { CANCELLED, type OutsideSignIn, type ProviderKeys } from './types';

/** The interval for checking whether the window was closed. */
const LOOK_MS = 300;
const WINDOW = 'popup,width=420,height=680';

/** Opens the provider's page in a window, which returns a token when the member agrees. */
const ask = (provider: string, { CONSENT_PAGES_URL }: ProviderKeys): Promise<string> =>
  new Promise((resolve, reject) => {
    const address = new URL(`${CONSENT_PAGES_URL}/${provider}`);
    const page = window.open(address, 'orlem-sign-in', WINDOW);
    if (!page) return reject(new Error('The browser did not open the window'));

    function onMessage({ source, origin, data }: MessageEvent) {
      // Other windows and frames can post messages here too, so both the sender and its origin
      // must match.
      if (source !== page || origin !== address.origin) return;
      const answer = JSON.parse(String(data));
      if (answer.provider !== provider) return;
      stop();
      resolve(answer.token);
    }
    // The opener gets no event when the popup closes, so its state is polled.
    const watch = setInterval(() => {
      if (!page.closed) return;
      stop();
      reject(new Error(CANCELLED));
    }, LOOK_MS);
    const stop = () => {
      clearInterval(watch);
      removeEventListener('message', onMessage);
    };
    addEventListener('message', onMessage);
  });

export const outsideSignIn: OutsideSignIn = {
  google: async (keys) => ({ idToken: await ask('google', keys) }),
  apple: async (keys) => ({ authorizationCode: await ask('apple', keys) }),
  async line(keys) {
    const token = await ask('line', keys);
    // The page returns a single token, which fills both fields of the type.
    return { accessToken: { access_token: token, id_token: token } };
  },
  kakao: async (keys) => ({ accessToken: await ask('kakao', keys) }),
  facebook: async (keys) => ({ accessToken: await ask('facebook', keys) }),
  canAskFacebook: () => true,
  leaveGoogle: async () => {},
};
