import { nativeModule } from '../native';

/** The push that rang the phone for a call while the app was closed. */
interface VoipNotification {
  type?: string;
  rid?: string;
}

interface CallDisplay {
  getVOIPToken(): Promise<string | undefined>;
  getInitialVOIPNotification(): Promise<VoipNotification | undefined>;
  updateCallKitDisplay(text: string): void;
  hangupCallKit(): void;
}

const display = nativeModule<CallDisplay>('ExtraModulesManager');

export const getVOIPToken = async () => display.getVOIPToken?.();
export const getInitialVOIPNotification = async () => display.getInitialVOIPNotification?.();

/** The text on the system's own call screen. */
export const updateCallKitDisplay = (text: string): void => display.updateCallKitDisplay?.(text);
export const hangupCallKit = (): void => display.hangupCallKit?.();
