/** The conditions for a member's controls. */
export interface Standing {
  isHost: boolean;
  isAdmin: boolean;
  /** The member has a seat. */
  isOnMic: boolean;
  /** There are seats for guests. */
  onAirFeature: boolean;
  mayTalk: boolean;
  /** The host has barred the member from writing. */
  isBarred: boolean;
  hasVideo: boolean;
  /** Everything but the video is hidden. */
  isOnlyVideo: boolean;
  isTyping: boolean;
  isBullet: boolean;
  hasBullets: boolean;
  /** There is a link to share, as far as is known. */
  hasLink: boolean;
  hasGames: boolean;
}

const speaks = ({ isHost, isOnMic }: Standing) => isHost || isOnMic;
const writes = ({ isTyping, isBullet }: Standing) => isTyping || isBullet;
const rests = (member: Standing) => !writes(member) && !member.isOnlyVideo;

/** In the order of the row. */
const rules = {
  mute: (member) => speaks(member) && !member.isTyping,
  music: ({ isHost, isTyping }) => isHost && !isTyping,
  lock: (member) => member.hasVideo && !speaks(member) && !writes(member),
  message: (member) => speaks(member) && !writes(member),
  field: (member) => !member.isOnlyVideo && (!speaks(member) || writes(member)),
  bullet: (member) =>
    !member.isHost &&
    member.hasBullets &&
    !member.isOnlyVideo &&
    (!member.isOnMic || writes(member)),
  send: (member) => writes(member) && !member.isOnlyVideo,
  settings: (member) => rests(member) && (member.isHost || member.isAdmin),
  emoji: (member) => rests(member) && member.onAirFeature && speaks(member),
  viewers: rests,
  hand: (member) =>
    rests(member) && member.onAirFeature && member.mayTalk && !speaks(member) && !member.isBarred,
  share: (member) => rests(member) && member.hasLink && !member.isHost && !member.isAdmin,
  game: (member) => rests(member) && member.hasGames,
  gift: (member) => rests(member) && !member.isHost,
} satisfies Record<string, (member: Standing) => boolean>;

export type Control = keyof typeof rules;

export const controlsFor = (member: Standing): Control[] =>
  (Object.keys(rules) as Control[]).filter((control) => rules[control](member));

/** The last to be hidden in a narrow row, in order. */
const important: readonly Control[] = [
  'mute',
  'message',
  'gift',
  'hand',
  'lock',
  'settings',
  'viewers',
];
const rank = (control: Control) => (important.indexOf(control) + 1 || important.length + 1) - 1;

/** The buttons that fit. If some don't, one place is kept for a menu with them. */
export function arrange<C extends Control>(buttons: readonly C[], places: number) {
  if (buttons.length <= places) return { shown: buttons, more: [] };
  const kept = [...buttons].sort((a, b) => rank(a) - rank(b)).slice(0, Math.max(0, places - 1));
  return {
    shown: buttons.filter((button) => kept.includes(button)),
    more: buttons.filter((button) => !kept.includes(button)),
  };
}
