import { ApiClient } from '@/api/ApiClient';
import { updateUserCoin } from './session/member';

/** The balance may have been spent or filled elsewhere. Rejects when the server does not tell. */
export const refreshUserCoin = async () =>
  updateUserCoin(await ApiClient.sharedInstance().fetchCoin());
