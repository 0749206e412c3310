import { ApiClient } from '@/api/ApiClient';
import { changeOnce } from './changeOnce';
import { changeUser } from './session/member';

/** Whether the member is matched only with those who want nothing offensive either. */
export const setSafeMode = (safe_mode: boolean): Promise<void> =>
  changeOnce(ApiClient.sharedInstance().meUpdate, [{ safe_mode }], {
    which: 'safe mode',
    show: ({ safeMode }) => changeUser({ safeMode }),
  });
