import { safePicture, withSafePictures } from './safePictures';

jest.mock('./settings', () => ({
  settings: {
    EVENT_PAGE_ORIGINS: '',
    PICTURE_ORIGINS: 'https://service.example http://files.example:9000',
  },
}));

it("keeps the service's pictures and the app's own, and none of another server", () => {
  const cases: [sent: unknown, isKept: boolean][] = [
    ['https://service.example/faces/7.png', true],
    ['http://files.example:9000/7.png', true],
    ['icon_crown', true],
    ['/pictures/crown.png', true],
    ['#ff0000', true],
    ['http://service.example/7.png', false],
    ['https://service.example.elsewhere.example/7.png', false],
    ['https://service.example@elsewhere.example/7.png', false],
    ['HTTPS://elsewhere.example/7.png', false],
    ['https:elsewhere.example/7.png', false],
    ['//elsewhere.example/7.png', false],
    ['/\\elsewhere.example/7.png', false],
    ['ht\ntps://elsewhere.example/7.png', false],
    ['/\t/elsewhere.example/7.png', false],
    [{ uri: 'https://service.example/7.png' }, false],
  ];
  const wrong = cases.filter(([sent, isKept]) => safePicture(sent) !== (isKept ? sent : undefined));
  expect(wrong).toEqual([]);
});

it("leaves members' own words as they are", () => {
  const sticker = { hostText: '好害羞///', text: 'Night', url: '//elsewhere.example/7.png' };
  expect(withSafePictures(sticker)).toEqual({ hostText: '好害羞///', text: 'Night' });
});

it('finds them however deep they lie', () => {
  const look = { colors: ['#fff', 'https://elsewhere.example/a.png'], corner: { level: 3 } };
  expect(withSafePictures({ ...look, image: { url: 'https://elsewhere.example' } })).toEqual({
    colors: ['#fff'],
    corner: { level: 3 },
    image: {},
  });
});
