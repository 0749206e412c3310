import { ApiRequest, type Handler } from '../http/ApiRequest';
import { Content } from '../http/Content';
import { keeping } from '../http/keeping';
import { seatEmojis } from '../seed/seatEmojis';
import { songs } from '../seed/written/music';
import { notThere } from '../world/refusals';

const WIDTHS = {
  face: 480,
  emoji: 192,
  scene: 960,
  decoration: 480,
  cover: 900,
  strip: 1029,
  sticker: 480,
};

/** More pictures than the screens of an evening show. Songs are among them. */
const keep = keeping<Content>(1_000);

const drawings = {
  face: async ({ other }: ApiRequest) => (await import('../pictures/drawFace')).drawFace(other),
  emoji: async ({ id }: ApiRequest) => (await import('../pictures/drawEmoji')).drawEmoji(id),
  scene: async ({ id }: ApiRequest) => (await import('../pictures/drawEmoji')).drawScene(id),
  decoration: async ({ id }: ApiRequest) =>
    (await import('../pictures/drawDecoration')).drawDecoration(id),
  cover: async ({ id }: ApiRequest) =>
    (await import('../pictures/drawPoster')).drawPoster('cover', id),
  strip: async ({ id }: ApiRequest) =>
    (await import('../pictures/drawPoster')).drawPoster('strip', id),
  sticker: async ({ id }: ApiRequest) =>
    (await import('../pictures/drawPoster')).drawPoster('sticker', id),
};

/** As wide as a face in a list is on the finest screen. */
const THUMB_WIDTH = 240;
const QUALITY = 85;

/** Draws the path's picture, or always the same one. */
const picture =
  (kind: keyof typeof drawings, always?: string): Handler =>
  ({ world, ids, input }) => {
    const request = new ApiRequest(world, always ? [always] : ids, input);
    const width = request.flag('thumb') ? Math.min(THUMB_WIDTH, WIDTHS[kind]) : WIDTHS[kind];
    return keep(`${kind} ${request.id} ${width}`, async () => {
      const svg = await drawings[kind](request);
      const { Resvg } = await import('@resvg/resvg-js');
      const { fontFiles } = await import('../../tools/pictures/text');
      const image = new Resvg(svg, {
        fitTo: { mode: 'width', value: width },
        font: { loadSystemFonts: false, fontFiles: svg.includes('<text') ? fontFiles : [] },
      }).render();
      const { Transformer } = await import('@napi-rs/image');
      const bytes = await new Transformer(image.asPng()).webp(QUALITY);
      return new Content(bytes, 'image/webp', 200, true);
    });
  };

/** A small form of a picture that a member has sent. */
const thumbOf = (name: string, bytes: Buffer) =>
  keep(`thumb ${name}`, async () => {
    const { Transformer } = await import('@napi-rs/image');
    const thumb = await new Transformer(bytes).rotate().resize(THUMB_WIDTH).webp(QUALITY);
    return new Content(thumb, 'image/webp');
  });

/** A picture of the service, from its own address. */
async function load(request: ApiRequest, url: string): Promise<Buffer> {
  const [folder = '', name = ''] = new URL(url).pathname.split('/').slice(-2);
  if (folder === 'files') return request.world.files.get(name).bytes;
  const drawn = picture(folder as keyof typeof drawings, name.replace('.webp', ''));
  return Buffer.from(((await drawn(request)) as Content).body);
}

/** For each point in the width of a picture: so much that a face is a few patches of colour. */
const BLUR = 0.1;

/** Pictures and sounds. */
export const media: Record<string, Handler> = {
  'GET /pictures/face/{id}.webp': picture('face'),
  'GET /pictures/emoji/{name}.webp': picture('emoji'),
  'GET /pictures/scene/{name}.webp': picture('scene'),
  'GET /pictures/decoration/{name}.webp': picture('decoration'),
  'GET /pictures/cover/{name}.webp': picture('cover'),
  'GET /pictures/strip/{name}.webp': picture('strip'),
  'GET /pictures/sticker/{name}.webp': picture('sticker'),
  'GET /continuous_stream_badge/badge_empty_status.png': picture('emoji', 'candle'),
  'GET /live/background.png': picture('scene', 'milky-way'),
  // A resident's voice: how high, which tune, and how many times.
  'GET /voices/{pitch}/{tune}/{times}.wav': async ({ ids }) => {
    const { recordTune } = await import('../voice/sing');
    const [pitch = 0, tune = 0, times = 0] = ids.map(Number);
    if (!(pitch > 50 && pitch < 500 && tune >= 0 && times > 0 && times < 20)) throw notThere();
    return new Content(recordTune(pitch, tune, times), 'audio/wav', 200, true);
  },
  // A whole room asks for the same song at once.
  'GET /music/{name}.wav': ({ id }) =>
    keep(`music ${id}`, async () => {
      const song = songs.find((one) => one.id === id);
      if (!song) throw notThere();
      const { compose } = await import('../voice/compose');
      return new Content(compose(song), 'audio/wav', 200, true);
    }),
  'GET /seat-emojis/{name}.json': async (request) => {
    const { moveEmoji } = await import('../pictures/moveEmoji');
    const { body } = (await picture('emoji')(request)) as Content;
    const known = Object.values(seatEmojis).find(({ emoji }) => emoji === request.id);
    const moved = moveEmoji(Buffer.from(body), known?.motion ?? 'roll');
    return new Content(JSON.stringify(moved), 'application/json', 200, true);
  },
  'GET /blurred/{name}': (request) =>
    keep(`blurred ${request.id}`, async () => {
      const { Transformer } = await import('@napi-rs/image');
      const bytes = await load(request, request.world.files.original(request.id));
      const image = new Transformer(bytes)
        .rotate()
        .resize(THUMB_WIDTH)
        .blur(THUMB_WIDTH * BLUR);
      return new Content(await image.webp(QUALITY), 'image/webp');
    }),
  'GET /files/{id}': ({ world, id, flag }) => {
    const { bytes, type } = world.files.get(id);
    const whole = new Content(bytes, type);
    // Unreadable pictures are sent as they came.
    return flag('thumb') ? thumbOf(id, bytes).catch(() => whole) : whole;
  },
};
