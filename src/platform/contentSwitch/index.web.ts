/** Browsers have no such settings. Tests send the event themselves. */
export const watchContentSwitch = (): { remove(): void } => ({ remove() {} });
export function setContentSwitch(_isOn: boolean): void {}
