/** Whether the app is open just once on this device. */
export const isOnlyWindow = async (): Promise<boolean> => true;
