import { changesIn } from './changes';

const refused = { id: 1, review_status: 'rejected' };
const [two, three, four] = [{ id: 2 }, { id: 3 }, { id: 4 }];

it.each`
  before                  | after                 | main         | others
  ${[refused, two]}       | ${[two, three]}       | ${2}         | ${[3]}
  ${[refused, two, four]} | ${[two, four, three]} | ${2}         | ${[4, 3]}
  ${[two, three]}         | ${[two, refused]}     | ${2}         | ${[]}
  ${[two, three]}         | ${[three, two]}       | ${3}         | ${[2]}
  ${[two, three]}         | ${[two, three]}       | ${undefined} | ${undefined}
`(
  'keeps every accepted picture, and no refused one ($main, $others)',
  ({ before, after, main, others }) => {
    const profile = ([profilePicture, ...profilePictures]: object[]) => ({
      profilePicture,
      profilePictures,
    });
    const sent = changesIn(profile(before), profile(after));
    expect([sent?.profile_picture_id, sent?.picture_array]).toEqual([main, others]);
  },
);
