import { Strings } from '@/i18n/Strings';

interface Label {
  id: string;
  /** An emoji. Lists that must offer a real goal take the labels that have one. */
  icon: string;
  text: string;
  backgroundColor?: string;
}

/** Whom a member hopes to meet, by the value of `targetLabel`. `all` means no preference. */
export const WantTargetLabel = {
  all: { id: 'all', icon: '', text: Strings.wantTargetAll },
  new_friendship: {
    id: 'new_friendship',
    icon: '😆',
    text: Strings.wantTargetMeetNewFriends,
    backgroundColor: '#975517',
  },
  long_term_partner: {
    id: 'long_term_partner',
    icon: '💗',
    text: Strings.wantTargetLongTermPartner,
    backgroundColor: '#8F495E',
  },
  soul_companion: {
    id: 'soul_companion',
    icon: '💌',
    text: Strings.wantTargetSoulConnection,
    backgroundColor: '#005B81',
  },
  stimulating_adventure: {
    id: 'stimulating_adventure',
    icon: '😈',
    text: Strings.wantTargetWildAdventures,
    backgroundColor: '#3E207A',
  },
} as const satisfies Record<string, Label>;

export type WantTargetId = keyof typeof WantTargetLabel;

export const getWantTargetLabelTags = (): (Label & { id: WantTargetId })[] =>
  Object.values(WantTargetLabel);
