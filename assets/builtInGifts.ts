/** What springs out of a gift. */
type Bits = 'hearts' | 'sparks' | 'confetti' | 'notes';

/** Gifts whose animation comes with the app, by name: what is drawn, and what springs out of it. */
export const builtInGifts: Readonly<Record<string, readonly [drawing: string, bits: Bits]>> = {
  lalacat: ['cat-face', 'notes'],
  astroncat: ['astronaut', 'sparks'],
  catjones: ['cowboy-hat-face', 'sparks'],
  catzilla: ['t-rex', 'confetti'],
  catpid: ['heart-with-arrow', 'hearts'],
  catknight: ['shield', 'sparks'],
  swordscat: ['crossed-swords', 'sparks'],
  fullheart: ['sparkling-heart', 'hearts'],
  mypresents_fullheart: ['sparkling-heart', 'hearts'],
  orlemnal: ['crescent-moon', 'sparks'],
  goldencard: ['1st-place-medal', 'sparks'],
  birthdayM: ['birthday-cake', 'confetti'],
  birthdayS: ['cupcake', 'confetti'],
  pickup_lines_prize_3000: ['love-letter', 'hearts'],
  pickup_lines_prize_5000: ['gem-stone', 'hearts'],
  pickup_lines_prize_10000: ['trophy', 'hearts'],
  white_valentines_10000: ['white-heart', 'hearts'],
  gift_event_black_valentines: ['black-heart', 'sparks'],
  gift_event_1_black_valentines: ['black-heart', 'hearts'],
  penghu_1: ['sailboat', 'sparks'],
  mom_0: ['bouquet', 'hearts'],
  gemini: ['gemini', 'sparks'],
  ktv_0: ['microphone', 'notes'],
  water_park_0: ['ferris-wheel', 'confetti'],
  cancer_0: ['crab', 'sparks'],
  dragon_boat_user: ['ship', 'confetti'],
  dragon_boat_streamer: ['dragon', 'confetti'],
};
