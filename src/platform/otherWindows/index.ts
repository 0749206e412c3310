/** Whether the app is open just once on this device, as on every phone. */
export const isOnlyWindow = async (): Promise<boolean> => true;

/** Joins the app's other windows under a name: hears what they tell, and answers how to tell them something. */
export const joinWindows =
  (_name: string, _hear: (news: string) => void) =>
  (_news: string): void => {};
