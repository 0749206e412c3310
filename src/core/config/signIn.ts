import { os } from '@/platform/os';
import { session } from '../session/state';

export interface SignInConfig {
  /** How each phone's members prove their number, and the countries whose members may register with it. */
  phone_verification?: { ios?: string; android?: string; allow_phone_register?: string[] };
  /** Titles of the interests that a registration offers. */
  register_topics?: { JP?: string[] };
}

export const getPhoneVerification = () => session.config?.phone_verification?.[os] || 'firebase';

const lower = (code: unknown) => String(code).toLowerCase();

/** Whether members of the device's country may register with their phone number alone. */
export function mayRegisterByPhone(): boolean {
  const country = session.countryCode?.toLowerCase();
  // Nobody gets in any more if one damaged entry stops the screen that asks here.
  const allowed = [session.config?.phone_verification?.allow_phone_register].flat();
  return Boolean(country && allowed.some((code) => code && country.includes(lower(code))));
}

export const getJapanInterests = () => session.config?.register_topics?.JP ?? [];
