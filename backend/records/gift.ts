import { giftRecord } from '../seed/giftPanel';
import { type Member, shownFace } from '../world/Member';
import { likesFor, type Present, worthOf } from '../world/presents';
import type { Stream } from '../world/Streams';
import type { World } from '../world/World';
import { readerOf, say, type Words, wordsFor } from '../world/words';

/** A gift's name for those who read another language than the host. */
export const namesOf = ({ en, zh, ko }: Words) => ({ text: zh, text_en: en, text_ko: ko });

const raffles = say('Raffles', '紅包', '복주머니');

/** Fields of free gifts and of those for pearls. */
function nature(present: Present) {
  const { category, coin } = present;
  if (category === 'free') return { is_free: true, category: 'normal' };
  return category === 'pearl' ? { pearl: coin, likesCount: coin } : {};
}

/** A gift in a live room, as everybody there sees it. `isRandom`: it has come out of another one. */
export const givenGift = (
  { files }: World,
  { host }: Stream,
  { present, to, isRandom }: { present: Present; to: Member; isRandom?: boolean },
) => ({
  gift: {
    ...giftRecord(present, files.address, readerOf(host)),
    ...namesOf(present.title),
    coin: worthOf(present),
    likesCount: likesFor(worthOf(present)),
    ...(isRandom && { isRandom }),
    ...nature(present),
  },
  receiveUser: { id: to.id, name: to.name, avatar: shownFace(to) },
});

/** A red envelope in a live room, shown there as a gift. */
export const givenEnvelope = ({ files }: World, { host }: Stream, coin: number) => ({
  gift: {
    name: 'red_envelope',
    coin,
    category: 'normal',
    gift_name: wordsFor(readerOf(host), raffles),
    ...namesOf(raffles),
    image: files.address('/pictures/emoji/red-envelope.webp'),
  },
});
