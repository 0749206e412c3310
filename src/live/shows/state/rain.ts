import type { ImageSourcePropType } from 'react-native';
import { getRadioCampaignRoomEffect } from '@/core/config/effects';
import { decorationPicture } from '@/ui/images';

/** A shower of small pictures, caused by a room's gifts. */
export interface RainInfo {
  rain_type_v2?: string;
  amount?: number;
  /** 0: down. 2: across, from the line's end. Others: up. */
  direction?: number;
  background_image?: string[];
  /** Milliseconds. */
  duration?: number;
}

interface RainItem {
  key: number;
  picture: ImageSourcePropType;
  /** Its distance from the start of the line. */
  place: number;
  ms: number;
  /** The share of its way done at the start. */
  phase: number;
}

export const ITEM = 24;
const USUAL_AMOUNT = 30;
/** The limit, since the number comes from hosts' apps. */
const MOST = 100;
const USUAL_MS = 9_000;

/** Each has its own place and speed. */
export function rainItems(
  { rain_type_v2 = '', amount = USUAL_AMOUNT, duration = USUAL_MS }: RainInfo,
  width: number,
  random = Math.random,
): RainItem[] {
  const { element = [], element_v3 = [] } = getRadioCampaignRoomEffect()[rain_type_v2] ?? {};
  const pictures = element.length > 0 ? element : element_v3;
  return Array.from({ length: Math.min(amount, MOST) }, (_, key) => key).flatMap((key) => {
    const picture = decorationPicture(pictures[Math.floor(random() * pictures.length)]);
    if (!picture) return [];
    const place = random() * (width - ITEM);
    return [{ key, picture, place, ms: duration * (random() + 1 / 1.5), phase: random() }];
  });
}
