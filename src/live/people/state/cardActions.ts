/** The possible buttons on a member's card. */
type CardAction = 'closeRoom' | 'removeBackground' | 'bar' | 'follow' | 'profile';

interface Situation {
  /** The card is the member's own. */
  isOwn: boolean;
  /** It is the host's card. */
  ofHost: boolean;
  /** It was opened from the list of viewers. */
  fromViewers: boolean;
  isHost: boolean;
  isAdmin: boolean;
  /** The host is on air. */
  isOnAir: boolean;
}

export function cardActions(card: Situation): CardAction[] {
  const { isOwn, ofHost, fromViewers, isHost, isAdmin, isOnAir } = card;
  if (isOwn) return ['profile'];
  if (!ofHost) {
    const aboutViewer: CardAction[] = fromViewers ? ['follow', 'profile'] : ['profile'];
    return isHost ? ['bar', ...aboutViewer] : aboutViewer;
  }
  const aboutHost: CardAction[] = ['follow', 'profile'];
  return isAdmin && isOnAir ? ['closeRoom', 'removeBackground', ...aboutHost] : aboutHost;
}
