import { nativeModule } from '../native';
import { isIOS } from '../os';

interface FacebookLogin {
  isCancelled: boolean;
  accessToken: string;
}

interface Kit {
  logInWithPermissions(
    permissions: readonly string[],
    tracking?: 'enabled',
    nonce?: null,
  ): Promise<FacebookLogin>;
}

const kit = nativeModule<Kit>(isIOS ? 'ExtraModulesManager' : 'FBLoginManager');

/** Where the kit is missing, it is as if the member had turned back. */
export async function logInWithPermissions(permissions: readonly string[]): Promise<FacebookLogin> {
  const login = isIOS
    ? kit.logInWithPermissions?.(permissions, 'enabled', null)
    : kit.logInWithPermissions?.(permissions);
  return login ?? { isCancelled: true, accessToken: '' };
}
