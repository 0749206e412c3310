/** A browser has no such settings. Tests tell of the switch by its event. */
export const watchContentSwitch = (): { remove(): void } => ({ remove() {} });
export function setContentSwitch(_isOn: boolean): void {}
