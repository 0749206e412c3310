/** What decides which tools a member has in a room. */
export interface Standing {
  isHost: boolean;
  isAdmin: boolean;
  /** Such hosts don't send their guests to the store. */
  isAmateur: boolean;
  /** The service knows the room already. */
  isOpen: boolean;
  mayOpenSeats: boolean;
  maySendPictures: boolean;
  /** There is something to share. */
  hasLink: boolean;
}

/** In the order in which they stand in the menu. */
const rules = {
  seats: ({ isHost, isOpen, mayOpenSeats }) => isHost && isOpen && mayOpenSeats,
  barred: ({ isHost }) => isHost,
  store: ({ isHost, isAdmin, isAmateur }) => isAdmin || (isHost && !isAmateur),
  earMonitor: ({ isHost }) => isHost,
  decorations: () => true,
  picture: ({ isHost, isAdmin, maySendPictures }) => isAdmin || (isHost && maySendPictures),
  share: ({ hasLink }) => hasLink,
} satisfies Record<string, (member: Standing) => boolean>;

export type Tool = keyof typeof rules;

export const toolsFor = (member: Standing): Tool[] =>
  (Object.keys(rules) as Tool[]).filter((tool) => rules[tool](member));
