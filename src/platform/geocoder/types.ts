/** What stands at a place, as a geocoder tells it. Any part may be missing. */
export interface AreaInfo {
  country?: string | null;
  countryCode?: string | null;
  adminArea?: string | null;
  subAdminArea?: string | null;
  locality?: string | null;
  subLocality?: string | null;
  /** What the place itself is called. */
  feature?: string | null;
  formattedAddress?: string | null;
  streetName?: string | null;
  streetNumber?: string | null;
  postalCode?: string | null;
  locale?: string | null;
  position?: { lat: number; lng: number } | null;
}
