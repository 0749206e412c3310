import { requireOptionalNativeModule } from 'expo';

/**
 * A module of the app's own native side, for what no published library offers.
 * A build made without the module has none of its operations, so they are called with `?.`.
 */
export const nativeModule = <Operations extends object>(name: string): Partial<Operations> =>
  requireOptionalNativeModule<Operations>(name) ?? {};
