/** Whether the app is open only once on this device. Always true on phones. */
export const isOnlyWindow = async (): Promise<boolean> => true;

/** Connects the app's windows under a name: `hear` receives their messages, and the returned function sends one. */
export const joinWindows =
  (_name: string, _hear: (news: string) => void) =>
  (_news: string): void => {};
