/** The app's own chat stickers by pack and word, each with the drawing it shows; those of the second pack say something, too. */
export const stickers = {
  emoji: {
    angry: 'angry-face',
    cool: 'smiling-face-with-sunglasses',
    cry: 'loudly-crying-face',
    facepalm: 'person-facepalming',
    happy: 'beaming-face-with-smiling-eyes',
    hate: 'face-with-steam-from-nose',
    laugh: 'face-with-tears-of-joy',
    sad: 'pensive-face',
    shocked: 'flushed-face',
    superlove: 'smiling-face-with-heart-eyes',
    wink: 'winking-face',
    yawn: 'yawning-face',
  },
  text: {
    bye: 'waving-hand',
    call_sleep: 'sleeping-face',
    can_only_smile: 'upside-down-face',
    do_nothing: 'sloth',
    dont_want_now: 'person-gesturing-no',
    dumbfounded: 'face-without-mouth',
    go_away: 'raised-hand',
    good_night: 'crescent-moon',
    got_it: 'ok-hand',
    hello: 'hugging-face',
    hoho: 'smirking-face',
    hookup: 'handshake',
    laugh_out_loud: 'rolling-on-the-floor-laughing',
    read: 'eyes',
    thanks: 'folded-hands',
    think_ok: 'thumbs-up',
    tired: 'weary-face',
    what_are_you_doing: 'thinking-face',
    what: 'exploding-head',
    you_are_the_best: 'trophy',
  },
} as const;

/**
 * Follows the table by itself: a new pack there is a new member here.
 */
export type StickerPack = keyof typeof stickers;
/**
 * Pairs each pack with its own words only, so img_sticker_emoji_angry is a name and
 * img_sticker_emoji_bye is not. The lookup at the end turns the object of names per pack into one
 * union. The drawings build the same names at run time and cast them to this type, so the pattern
 * must be changed in both places.
 */
export type StickerName = {
  [P in StickerPack]: `img_sticker_${P}_${keyof (typeof stickers)[P] & string}`;
}[StickerPack];
