/** The names of a place from a geocoder. Any of them may be missing. */
export interface AreaInfo {
  country?: string | null;
  countryCode?: string | null;
  adminArea?: string | null;
  subAdminArea?: string | null;
  locality?: string | null;
  subLocality?: string | null;
  /** The name of the place itself. */
  feature?: string | null;
  formattedAddress?: string | null;
  streetName?: string | null;
  streetNumber?: string | null;
  postalCode?: string | null;
  locale?: string | null;
  position?: { lat: number; lng: number } | null;
}
