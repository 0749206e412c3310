import type { ImageSourcePropType } from 'react-native';
import {
  type GiftRecord,
  getRadioGiftDependencyList,
  getRadioGiftList,
  giftFile,
  giftSound,
} from '@/core/config/gifts';
import { quietly } from '@/core/quietly';
import { giftAnimation } from '@/platform/artwork';
import { isVectorDocument, type VectorDocument } from '@/platform/vector';
import { ImageAssets } from '@/ui/images';
import { builtInGifts } from '../../../../assets/builtInGifts';
import { localFiles } from '../../files/localFiles';
import { readVector } from '../../files/vectorFile';

/** The animation and sound of a gift for the room. */
export interface Play {
  /** One of the two is set. */
  document?: VectorDocument;
  picture?: ImageSourcePropType;
  /** The panel's picture, if the animation fails. */
  standIn?: ImageSourcePropType;
  /** Reloads a damaged picture. */
  renew?: () => void;
  /** In points; without it as wide as the stage. */
  width?: number;
  ms: number;
  sound?: string;
  soundParams?: Record<string, unknown>;
}

const PICTURE_MS = 4_000;
const VECTOR_MS = 8_000;
/** The longest time on the stage, whatever the configuration says. */
const LONGEST_MS = 20_000;

/** Animations come from this app's own list, since messages may contain anything. */
export const animatedGift = (name: string, regionId?: number): GiftRecord | undefined =>
  [...getRadioGiftList(regionId), ...getRadioGiftDependencyList(regionId)].find(
    (gift) => gift.name === name && gift.animation,
  );

async function builtIn(name: string): Promise<Pick<Play, 'document'>> {
  if (!Object.hasOwn(builtInGifts, name)) return {};
  const document = await giftAnimation(name);
  return isVectorDocument(document) ? { document } : {};
}

async function pictureOf(gift: GiftRecord): Promise<Pick<Play, 'picture' | 'document' | 'renew'>> {
  const { name, type, image_type, graphic_url, image } = gift;
  const file = giftFile(gift);
  if (name === 'my_presents_520') return { picture: ImageAssets[name] };
  if (type === 'png') return { picture: { uri: graphic_url || image } };
  if (!file) return builtIn(name);
  if (type === 'gif' || image_type === 'gif')
    return {
      picture: { uri: await localFiles.fetch(file) },
      renew: () => quietly(() => localFiles.fetchAnew(file)),
    };
  return { document: await readVector(file) };
}

/** Loads everything to play a gift; nothing if it can't be shown. Without its sound it plays silently. */
export async function preparePlay(gift: GiftRecord): Promise<Play | undefined> {
  const { animation: { duration, width } = {}, audio_params, image } = gift;
  const standIn = image ? { uri: image } : undefined;
  const { picture, document, renew } = await pictureOf(gift).catch(
    (): Partial<Play> => ({ picture: standIn }),
  );
  if (!picture && !document) return undefined;
  const sound = giftSound(gift);
  return {
    picture,
    document,
    standIn,
    renew,
    width,
    ms: Math.min(duration || (picture ? PICTURE_MS : VECTOR_MS), LONGEST_MS),
    sound: sound && (await localFiles.fetch(sound).catch(() => undefined)),
    soundParams: audio_params,
  };
}
