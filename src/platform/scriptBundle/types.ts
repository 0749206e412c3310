/** A script bundle that replaces the running one. */
export interface OfferedBundle {
  version: number;
  bundleUrl: string;
  /** Of the bundle, in hexadecimal. */
  sha256: string;
  signature: string;
}
