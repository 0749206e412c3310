import { nativeModule } from '../native';
import { isIOS } from '../os';

type Stream = Readonly<Record<string, unknown>>;

interface PartnerLive {
  signInKivo(token: string, signedIn?: () => void): void;
  signOutKivo(): void;
  getOpenID(answer: (id: string) => void): void;
  enterLiveWithId(id: string): void;
  enterLivesWithArray(streams: readonly Stream[], index: number): void;
  isWatchingLive(): Promise<readonly boolean[]>;
  startLive(): void;
  getLiveStreamInfo(id: string): Promise<readonly Stream[]>;
  closeLiveStream(): void;
}

const kit = nativeModule<PartnerLive>('ExtraModulesManager');
const signIn = isIOS ? kit : nativeModule<PartnerLive>('MediaKivoModulesManager');

/** The partner's live product. A build without it signs in at once and never watches a stream. */
export const partnerLive: PartnerLive = {
  signInKivo: (token, signedIn = () => {}) =>
    signIn.signInKivo ? signIn.signInKivo(token, signedIn) : signedIn(),
  signOutKivo: () => kit.signOutKivo?.(),
  getOpenID: (answer) => (kit.getOpenID ? kit.getOpenID(answer) : answer('')),
  enterLiveWithId: (id) => kit.enterLiveWithId?.(id),
  enterLivesWithArray: (streams, index) => kit.enterLivesWithArray?.(streams, index),
  isWatchingLive: async () => kit.isWatchingLive?.() ?? [false],
  startLive: () => kit.startLive?.(),
  getLiveStreamInfo: async (id) => kit.getLiveStreamInfo?.(id) ?? [],
  closeLiveStream: () => kit.closeLiveStream?.(),
};
