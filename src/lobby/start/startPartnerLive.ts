import { session } from '@/core/session/state';

/** Signs members who have the partner's live product in to it. */
export async function startPartnerLive(): Promise<void> {
  if (!session.user?.tumoEnabled) return;
  const { KivoLiveManager } = await import('../KivoLiveManager');
  await KivoLiveManager.shareInstance().start();
}
