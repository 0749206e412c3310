/*
 * Checks `mapPicture` against a faked `fetch`: one download serves a whole neighbourhood, and an
 * answer that is not a picture is rejected without being kept, so the next call downloads again.
 */
import { mapPicture } from './mapPicture';

const png = Buffer.from([0x89, 0x50, 0x4e, 0x47]);
const answer = jest.fn<Promise<object>, [string]>();
const answerWith = (content: Buffer) =>
  answer.mockResolvedValueOnce({
    ok: true,
    blob: async () => ({ size: content.length, arrayBuffer: async () => content }),
  });

beforeEach(() => {
  answer.mockReset();
  Object.assign(globalThis, { fetch: answer });
  URL.createObjectURL = () => 'blob:map';
});

it('asks once for the streets of a neighbourhood', async () => {
  answerWith(png);
  // Both places round down to -69 and 209 thousandths (-68.8 and -68.1, 209.3 and 209.9), so they
  // share one file name.
  await mapPicture({ lat: -0.0688, lon: 0.2093 });
  expect(answer).toHaveBeenCalledWith(expect.stringContaining('?center=-0.0688,0.2093&zoom=18'));
  expect(await mapPicture({ lat: -0.0681, lon: 0.2099 })).toBe('blob:map');
  expect(answer).toHaveBeenCalledTimes(1);
});

it('keeps no page of a failing service as the map', async () => {
  const place = { lat: 25, lon: 121 };
  answerWith(Buffer.from('<html>Too many requests</html>'));
  await expect(mapPicture(place)).rejects.toThrow('no picture');
  answerWith(png);
  expect(await mapPicture(place)).toBe('blob:map');
});
