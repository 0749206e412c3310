import { requireOptionalNativeModule } from 'expo';

/**
 * A native module of the app, for what no published library offers. A build without it has none of its functions, so
 * call them with `?.`.
 */
export const nativeModule = <Operations extends object>(name: string): Partial<Operations> =>
  requireOptionalNativeModule<Operations>(name) ?? {};
