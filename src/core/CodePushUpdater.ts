import { ApiClient } from '@/api/ApiClient';
import { alert } from '@/platform/alerts';
import { appVersion } from '@/platform/device';
import { removeFile } from '@/platform/files';
import { isIOS } from '@/platform/os';
import { scriptBundle } from '@/platform/scriptBundle';
import type { OfferedBundle, ScriptBundle } from '@/platform/scriptBundle/types';
import { quietly } from './quietly';
import { session } from './session/state';
import { settings } from './settings';

/** By channel and by the app version that the bundle was made for. */
type Manifest = Partial<Record<'staging' | 'production', Partial<Record<string, OfferedBundle>>>>;

const RESTART_MS = 3000;

const fetchManifest = () =>
  ApiClient.sharedInstance().fetchDataByEndpoint(
    `${settings.BUNDLE_UPDATE_URL}/Orlem/${isIOS ? 'iOS' : 'Android'}/update.json?t=${Date.now()}`,
  ) as Promise<Manifest>;

/** Installs nothing that the project has not signed. */
async function installVerified(offered: OfferedBundle, { download, install }: ScriptBundle) {
  const { isSigned, isIntact } = await import('@/platform/scriptBundle/signature');
  if (!isSigned(offered, appVersion(), settings.BUNDLE_PUBLIC_KEY))
    throw new Error('The bundle is not signed');
  const file = await download(offered.bundleUrl);
  if (!(await isIntact(offered, file))) {
    await removeFile(file);
    throw new Error('The bundle is not the signed one');
  }
  await install(file, offered.version);
}

function offerStaging(offered: OfferedBundle, scripts: ScriptBundle) {
  const update = async () => {
    await installVerified(offered, scripts);
    alert('更新成功', '請重啟app');
    setTimeout(scripts.restart, RESTART_MS);
  };
  alert('有新版本可用', '是否要更新？', [
    { text: 'Cancel', style: 'cancel' },
    { text: 'Update', onPress: () => quietly(update) },
  ]);
}

/** Replaces the app's scripts between two releases in the stores. */
export const CodePushUpdater = {
  getCurrentVersion: async () => (await scriptBundle?.runningVersion()) ?? 0,

  /**
   * Looks for a newer bundle. Members get it silently and run it from the next start on; administrators who
   * try the staging channel are asked first. Rejects only when it cannot be found out what there is.
   */
  async updateApp(isStaging = false): Promise<void> {
    if (!scriptBundle || session.config?.code_push_dev_key?.enable !== true) return;
    const manifest = await fetchManifest();
    const offered = manifest[isStaging ? 'staging' : 'production']?.[appVersion()];
    if (!offered) return;
    try {
      if (offered.version <= (await scriptBundle.runningVersion())) return;
      if (isStaging) offerStaging(offered, scriptBundle);
      else await installVerified(offered, scriptBundle);
    } catch {
      // The running bundle stays in use, and the next start tries again.
    }
  },
};
