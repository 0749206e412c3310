import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';

/** Decides which ways of signing in are offered. Without an answer the app does without a country. */
export async function findCountry(): Promise<void> {
  const country = await ApiClient.sharedInstance().fetchCountryCode();
  if (!country) return;
  ApiClient.sharedInstance().authData.country_code = country;
  session.countryCode = country;
}
