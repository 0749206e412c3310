import {
  type GiftRecord,
  getRadioGiftDependencyList,
  getRadioGiftList,
  giftFile,
  giftSound,
} from '@/core/config/gifts';
import { getRadioOnAirEmojiList } from '@/core/config/stickers';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { servedLanguage } from '@/core/session/languages';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { localFiles } from './localFiles';

const filesOf = (gift: GiftRecord) => [giftFile(gift), giftSound(gift)];

/** Loads all files for a region's gifts; the latest region comes first. */
export function prepareGifts(regionId?: number): void {
  const gifts = [...getRadioGiftList(regionId), ...getRadioGiftDependencyList(regionId)];
  localFiles.prepare(gifts.flatMap(filesOf).filter((url) => url !== undefined));
}

/** Loads the emojis for the seats. */
const prepareEmojis = (): void =>
  localFiles.prepare(getRadioOnAirEmojiList().flatMap(({ file_url }) => file_url ?? []));

/** Loads the monster of the member's region, and its weapons. */
async function prepareMonster(): Promise<void> {
  const database = FirebaseManager.sharedInstance();
  const regionId = servedLanguage();
  localFiles.prepare(await database.getRadioMonsterImageList(regionId));
  const attacks = await database.getRadioMonsterAttack(regionId);
  localFiles.prepare(attacks.flatMap(({ image }) => (typeof image === 'string' ? image : [])));
}

/** Loads the files for members with live rooms. */
export async function prepareFiles(): Promise<void> {
  if (UserTabs.isOLLiveTabExist()) {
    prepareEmojis();
    prepareGifts();
  }
  await prepareMonster();
}
