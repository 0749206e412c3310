/*
 * Holds the voice types that can be picked, each with its id, label and tag colour.
 * `ProfilePreview` looks a tag up by its key, and the answer stored for a voice is such a key, so
 * key and `id` must stay equal. The labels are read from `Strings` once, when the module loads.
 */
import { Strings } from '@/i18n/Strings';

/** How a member's voice sounds, by the value of `voiceType`. */
export const VoiceTypeTags = {
  mature: { id: 'mature', text: Strings.voiceType_tags_mature, backgroundColor: '#A8762E' },
  deep: { id: 'deep', text: Strings.voiceType_tags_deep, backgroundColor: '#814A29' },
  husky: { id: 'husky', text: Strings.voiceType_tags_husky, backgroundColor: '#005A52' },
  comforting: {
    id: 'comforting',
    text: Strings.voiceType_tags_comforting,
    backgroundColor: '#C38882',
  },
  sweet: { id: 'sweet', text: Strings.voiceType_tags_sweet, backgroundColor: '#DA6B91' },
  unisex: { id: 'unisex', text: Strings.voiceType_tags_unisex, backgroundColor: '#167783' },
  emotional: {
    id: 'emotional',
    text: Strings.voiceType_tags_emotional,
    backgroundColor: '#414796',
  },
  cozy: { id: 'cozy', text: Strings.voiceType_tags_lazy, backgroundColor: '#705D5B' },
  sexy: { id: 'sexy', text: Strings.voiceType_tags_sexy, backgroundColor: '#6C2282' },
  witty: { id: 'witty', text: Strings.voiceType_tags_witty, backgroundColor: '#959F2D' },
} as const;

export type VoiceTypeId = keyof typeof VoiceTypeTags;
export type VoiceTag = (typeof VoiceTypeTags)[VoiceTypeId];

/**
 * Gives the tags in the order they are written above, so moving an entry moves it in lists built
 * from this.
 */
export const getVoiceTypeTags = () => Object.values(VoiceTypeTags);
