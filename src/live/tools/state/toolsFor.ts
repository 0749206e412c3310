/** What decides which tools a member has in a room. */
export interface Standing {
  isHost: boolean;
  isAdmin: boolean;
  /** Such hosts don't send their guests to the store. */
  isAmateur: boolean;
  /** The service knows the room already. */
  isOpen: boolean;
  /** The member is seen here. */
  isOnVideo: boolean;
  /** Not every device lets members do so. */
  hearsSelf: boolean;
  hasFaceFilter: boolean;
  /** Rooms with a picture have no seats. */
  hasVideo: boolean;
  mayCompete: boolean;
  /** Two hosts compete now. */
  isOnPK: boolean;
  mayOpenSeats: boolean;
  maySendPictures: boolean;
  /** There is something to share. */
  hasLink: boolean;
}

type Rule = (member: Standing) => boolean;

/** In the order in which they stand in the menu. */
const rules = {
  faceFilter: ({ isOnVideo, hasFaceFilter }) => isOnVideo && hasFaceFilter,
  camera: ({ isOnVideo }) => isOnVideo,
  pk: ({ isHost, isOpen, mayCompete }) => isHost && isOpen && mayCompete,
  seats: ({ isHost, isOpen, hasVideo, mayOpenSeats }) =>
    isHost && isOpen && !hasVideo && mayOpenSeats,
  barred: ({ isHost }) => isHost,
  store: ({ isHost, isAdmin, isAmateur }) => isAdmin || (isHost && !isAmateur),
  earMonitor: ({ isHost, hearsSelf }) => isHost && hearsSelf,
  decorations: () => true,
  picture: ({ isHost, isAdmin, maySendPictures }) => isAdmin || (isHost && maySendPictures),
  share: ({ hasLink }) => hasLink,
} satisfies Record<string, Rule>;

export type Tool = keyof typeof rules;

/** These have to wait for the end of a contest. */
const resting: Tool[] = ['pk', 'seats'];

export const toolsFor = (member: Standing): { tool: Tool; isOff: boolean }[] =>
  (Object.keys(rules) as Tool[])
    .filter((tool) => rules[tool](member))
    .map((tool) => ({ tool, isOff: member.isOnPK && resting.includes(tool) }));
