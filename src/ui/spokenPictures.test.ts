/*
 * Checks for four languages which picture each function picks, among them ja, which has no ending
 * of its own in either function and so gets the English pictures.
 */
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from './images';
import { levelTablePicture, offerPicture } from './spokenPictures';

test.each([
  ['zh', 'stair_discount_tw', 'img_vip_badge_table'],
  ['ko', 'stair_discount_kr', 'img_vip_badge_table_kr'],
  ['ar', 'stair_discount_en', 'img_vip_badge_table_mena'],
  ['ja', 'stair_discount_en', 'img_vip_badge_table_en'],
] as const)('pictures with words in %s', (language, offer, table) => {
  jest.spyOn(Strings, 'getLanguage').mockReturnValue(language);
  expect(offerPicture('stair_discount')).toBe(ImageAssets[offer]);
  expect(levelTablePicture('img_vip_badge_table')).toBe(ImageAssets[table]);
});
