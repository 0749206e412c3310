import { ANY_AGE, EVERYBODY, type Wishes } from '../../world/meeting';
import type { World } from '../../world/World';
import { say, type Words } from '../../world/words';
import { hasPartner, type Search } from './partners';

interface Widening {
  readonly instead: Partial<Wishes>;
  readonly question: Words;
  readonly yes: Words;
}

/** What a member may give up for a search that fits nobody. The least comes first. */
const widenings: readonly Widening[] = [
  {
    instead: ANY_AGE,
    question: say(
      'Shall we look for people of any age? Your filter stays as it is.',
      '要不要不限年齡找找看？你的篩選條件不會改變。',
      '나이에 상관없이 찾아볼까요? 필터 설정은 그대로예요.',
    ),
    yes: say('Any age is fine', '不限年齡', '나이 상관없이 찾기'),
  },
  {
    instead: { ...ANY_AGE, orientation: EVERYBODY },
    question: say(
      'Shall we look for everybody, whatever their age and gender? Your filter stays as it is.',
      '要不要不限性別和年齡找找看？你的篩選條件不會改變。',
      '성별과 나이에 상관없이 찾아볼까요? 필터 설정은 그대로예요.',
    ),
    yes: say('Look for everybody', '全部不限', '모두 찾기'),
  },
];

export const nobodyFits = say(
  'Nobody fits your filter right now',
  '目前沒有符合條件的人',
  '지금은 조건에 맞는 사람이 없어요',
);

/** What would find a partner for a search that fits nobody. */
export const wideningFor = (
  world: World,
  search: Search,
  line: readonly Search[],
): Widening | undefined =>
  hasPartner(world, search, line)
    ? undefined
    : widenings.find(({ instead }) => hasPartner(world, { ...search, instead }, line));
