/*
 * Checks how flags are read from a member record, turned into editor rows and changed, using one
 * small schema and one member.
 */
import { changed, flagsOf, itemsOf, UNSUPPORTED } from './flags';

/**
 * The kind of value matters: an array makes a choice, and tavun holds the titles. notAField has no
 * title there, hence the fallback text.
 */
const schema = {
  enableSpeedUp: true,
  notAField: true,
  defaultTab: ['match', 'star'],
  forumConfig: {},
  coin: 0,
  pearl: 0,
  tavun: { enableSpeedUp: { config_name: 'Boost' }, forumConfig: { enabled: 'Forum' } },
};
/**
 * coin is present but 0, while pearl is absent, so the two cases of keepsEmpty can be told apart.
 */
const user = {
  enableSpeedUp: false,
  notAField: true,
  defaultTab: 'match',
  coin: 0,
  forumConfig: { enabled: true, limit: 3 },
};

it('tells what the record lacks, and keeps an empty balance only when asked to', () => {
  expect(flagsOf(schema, user)).toMatchObject({ ...user, coin: UNSUPPORTED, pearl: UNSUPPORTED });
  expect(flagsOf(schema, user, true)).toMatchObject({ coin: 0, pearl: UNSUPPORTED });
});

it('offers a switch, the parts of a record, or a choice', () => {
  const items = itemsOf(flagsOf(schema, user), schema);
  expect(items.map(({ name }) => name)).not.toContain('tavun');
  // The items follow the order of the schema's keys, not of the member's, where coin precedes
  // forumConfig.
  const [speedUp, unknown, tab, forum, coin] = items;
  expect(speedUp).toMatchObject({ title: 'Boost', lines: [{ isOn: false }] });
  expect(unknown).toMatchObject({ title: '無翻譯', lines: [] });
  expect(tab).toMatchObject({ options: ['match', 'star'], lines: [] });
  expect(forum?.lines).toMatchObject([
    { title: 'Forum', field: 'enabled', isOn: true },
    { detail: 'limit: 3', isOn: undefined },
  ]);
  // flagsOf has replaced the 0 with a text, so the row shows that text and no switch.
  expect(coin?.lines).toMatchObject([{ title: UNSUPPORTED }]);
});

it('changes one part of a record and leaves the others', () => {
  const flags = flagsOf(schema, user);
  expect(changed(flags, 'forumConfig', false, 'enabled').forumConfig).toEqual({
    enabled: false,
    limit: 3,
  });
  expect(changed(flags, 'defaultTab', 'star').defaultTab).toBe('star');
});
