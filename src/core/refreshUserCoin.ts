import { ApiClient } from '@/api/ApiClient';
import { tellSurely } from '@/api/tellSurely';
import { updateUserCoin } from './session/member';

/**
 * The balance may have been spent or filled elsewhere. Rejects when the server does not tell, and asks again as soon as
 * there is a connection.
 */
export const refreshUserCoin = () =>
  tellSurely(async () => updateUserCoin(await ApiClient.sharedInstance().fetchCoin()));
