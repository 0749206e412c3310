import type { Pharmacy } from '@/api/routes/sideServices';

const EMPTY = '#464550';
/** The sign's colour up to each number of masks. White words can be read on all of them. */
const colours = [
  [0, EMPTY],
  [10, '#C93D3D'],
  [49, '#A8620A'],
  [Number.POSITIVE_INFINITY, '#3F7D1C'],
] as const;

const TEN_THOUSAND = 10_000;

/** How many masks a pharmacy has, as its sign says it: "12個", "1.2萬". */
export function stockSign({ mask_adult = 0, mask_child = 0 }: Pharmacy) {
  const total = mask_adult + mask_child;
  const [, colour = EMPTY] = colours.find(([most]) => total <= most) ?? [];
  const text = total < TEN_THOUSAND ? `${total}個` : `${(total / TEN_THOUSAND).toFixed(1)}萬`;
  return { text, colour };
}
