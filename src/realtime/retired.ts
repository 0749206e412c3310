const nothing = (..._: unknown[]): void => {};

/** The service sees these by itself now. The operations stay for those who still announce them. */
export const retired = {
  startCall: nothing,
  endCall: nothing,
  setBusyFlag: nothing,
  updateCallingTime: nothing,
  pushNativeCallEvent: nothing,
  createStar: nothing,
  deleteStar: nothing,
  checkOnlineStatus: nothing,
  broadcastRadioStatus: nothing,
  resetRadioStatus: nothing,
  setPremiumTabOrder: nothing,
};
