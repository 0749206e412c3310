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

/** A gift as everybody in the room sees and hears it. */
export interface Play {
  /** One of the two. */
  document?: VectorDocument;
  picture?: ImageSourcePropType;
  /** The gift as it stands in the panel, for when its picture can't be shown. */
  standIn?: ImageSourcePropType;
  /** Brings the picture anew, which was damaged. */
  renew?: () => void;
  /** Points; without it as wide as the stage. */
  width?: number;
  ms: number;
  sound?: string;
  soundParams?: Record<string, unknown>;
}

const PICTURE_MS = 4_000;
const VECTOR_MS = 8_000;
/** Whatever a configuration says, the stage belongs to the people again. */
const LONGEST_MS = 20_000;

/** How a gift looks stands in this app's own list: what comes with a message could be anything. */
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

/** Everything that is needed to play a gift; nothing for one that can't be seen. A missing sound only silences it. */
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
