import { type Id, session } from './state';

/** The open chat, about whose messages no notice is shown. */
export function setCurrentChatRoomUser(id: Id) {
  session.currentChatUserId = id;
}
export const getCurrentChatRoomUser = () => session.currentChatUserId;
export function clearCurrentChatRoomUser() {
  session.currentChatUserId = undefined;
}

/** A purchase that began at a paywall is under way. */
export function setIAPHighlight(highlighted: boolean) {
  session.isIAPHighlighted = highlighted;
}
export const isIAPHighlight = () => session.isIAPHighlighted;

export const shouldShowPurchaseIntro = () => !session.isShowPurchaseIntro;

export function updateRoomHistoryIndex(index: number) {
  session.roomHistoryIndex = index;
}

export function setShowFirstMatchHint(show: boolean) {
  session.showFirstMatchHint = show;
}
