import { secureStorage } from '@/platform/storage';
import { Constants } from './Constants';

export const TokenReader = {
  /** The session token that the device keeps. A store that cannot be read counts as one that holds none. */
  async fetchUseToken(): Promise<string | undefined> {
    const token = await secureStorage.get(Constants.TOKEN_KEY).catch(() => null);
    return token || undefined;
  },
};
