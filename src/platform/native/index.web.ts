/** A page has no native side. */
export const nativeModule = <Operations extends object>(_name: string): Partial<Operations> => ({});
