import { ApiClient } from '@/api/ApiClient';
import { session } from '../session/state';

/** The session keeps its member after a logout, for screens that are about to close. Reports go by the token. */
export const signedInMember = () =>
  ApiClient.sharedInstance().authData.token ? session.user : undefined;
