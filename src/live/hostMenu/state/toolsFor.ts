/** The conditions for a member's tools in a room. */
export interface Standing {
  isHost: boolean;
  isAdmin: boolean;
  /** Such hosts can't post links to the store. */
  isAmateur: boolean;
  /** The service already has the room. */
  isOpen: boolean;
  /** The member's camera is on. */
  isOnVideo: boolean;
  /** The device has an ear monitor. */
  hearsSelf: boolean;
  hasFaceFilter: boolean;
  /** Rooms with video have no seats. */
  hasVideo: boolean;
  mayCompete: boolean;
  /** A contest is running. */
  isOnPK: boolean;
  mayOpenSeats: boolean;
  maySendPictures: boolean;
  /** There is a link to share. */
  hasLink: boolean;
}

type Rule = (member: Standing) => boolean;

/** In the order of the menu. */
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

/** Disabled during a contest. */
const resting: Tool[] = ['pk', 'seats'];

export const toolsFor = (member: Standing): { tool: Tool; isOff: boolean }[] =>
  (Object.keys(rules) as Tool[])
    .filter((tool) => rules[tool](member))
    .map((tool) => ({ tool, isOff: member.isOnPK && resting.includes(tool) }));
