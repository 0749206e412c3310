import { createHmac, randomUUID } from 'node:crypto';
import { pitchOf, tuneSeconds } from '../voice/tunes';
import type { Clock } from './Clock';
import type { Member, Picture, Voice } from './Member';
import { Refusal } from './Refusal';
import { notThere } from './refusals';
import { webmSeconds } from './webmSeconds';

interface Stored {
  readonly type: string;
  readonly bytes: Buffer;
}

interface Kept extends Stored {
  readonly owner: Member;
}

/** The types of uploads. Any other is served as the first of them. */
const pictureTypes = ['image/jpeg', 'image/png', 'image/webp', 'image/gif'];
const voiceTypes = ['audio/aac', 'audio/mp4', 'audio/mpeg', 'audio/webm', 'audio/ogg', 'audio/wav'];

/** Pictures and recordings that members sent, and the addresses of those that are drawn. */
export class Files {
  /** By names that nobody can guess: whoever knows a file's address may open it. */
  private readonly stored = new Map<string, Kept>();
  /** How much room each member's files take. */
  private readonly sizes = new WeakMap<Member, number>();
  private readonly pictures = new WeakMap<Member, Picture[]>();
  private readonly voices = new WeakMap<Member, Voice[]>();

  /** The addresses of pictures of which there is a blurred copy, by its name. */
  private readonly blurs = new Map<string, string>();
  private readonly secret = randomUUID();

  /** Stands for a picture that the member has not paid for. */
  readonly veiled: Picture;

  constructor(
    private readonly clock: Clock,
    private readonly origin: string,
    private readonly nextId: () => number,
  ) {
    this.veiled = this.picture('/pictures/scene/locked.webp');
  }

  get(name: string): Stored {
    const file = this.stored.get(name);
    if (!file) throw notThere();
    return file;
  }

  address = (path: string): string => `${this.origin}${path}`;

  private store(owner: Member, { bytes, type }: Stored, types: readonly string[]): string {
    const size = (this.sizes.get(owner) ?? 0) + bytes.length;
    if (size > MOST_BYTES)
      throw new Refusal({
        en: 'There is no more room for your files.',
        zh: '你的檔案空間已滿。',
        ko: '파일을 저장할 공간이 없어요.',
      });
    this.sizes.set(owner, size);
    const name = randomUUID();
    const known = types.includes(type) ? type : (types[0] ?? '');
    this.stored.set(name, { bytes, type: known, owner });
    return `/files/${name}`;
  }

  /** Deletes everything that the member has sent. */
  forget(member: Member): void {
    for (const [name, { owner }] of this.stored) if (owner === member) this.stored.delete(name);
  }

  /** A picture under an address, with every size the app asks for. */
  picture(path: string): Picture {
    const url = this.address(path);
    const thumb = { url: `${url}?thumb=1` };
    const sizes = { url, thumb, normal: { url }, medium: { url } };
    return { ...sizes, id: this.nextId(), asset: sizes, clear: sizes, review_status: 'passed' };
  }

  /** The address of a blurred copy. It does not say whose picture it is, and is another one in each room. */
  blurred(url: string, roomId: number): string {
    const name = createHmac('sha256', this.secret).update(`${roomId} ${url}`).digest('hex');
    this.blurs.set(name, url);
    return this.address(`/blurred/${name}`);
  }

  /** The address of the picture that somebody sees blurred. */
  original(name: string): string {
    const url = this.blurs.get(name);
    if (!url) throw notThere();
    return url;
  }

  addPicture(owner: Member, file: Stored): Picture {
    const picture = this.picture(this.store(owner, file, pictureTypes));
    this.pictures.set(owner, [...(this.pictures.get(owner) ?? []), picture]);
    return picture;
  }

  /** A picture for a profile. Its review takes a moment, and lets it pass. */
  review(owner: Member, file: Stored, pass?: () => void): Picture {
    const picture: Picture = this.addPicture(owner, file);
    picture.review_status = 'pending';
    this.clock.after(REVIEW_MS, () => {
      if (picture.review_status !== 'pending') return;
      picture.review_status = 'passed';
      pass?.();
    });
    return picture;
  }

  /** A recording under an address. */
  voice = (path: string, duration: number): Voice => ({
    id: this.nextId(),
    asset: { url: this.address(path) },
    duration,
  });

  /** A member's own tune, so many times. */
  hum(member: Member, times: number): Voice {
    const path = `/voices/${pitchOf(member)}/${member.id}/${times}.wav`;
    return this.voice(path, Math.round(tuneSeconds(member.id, times)));
  }

  addVoice(owner: Member, file: Stored): Voice {
    const seconds = webmSeconds(file.bytes) ?? file.bytes.length / RECORDED_BYTES_A_SECOND;
    const voice = this.voice(this.store(owner, file, voiceTypes), Math.max(1, Math.round(seconds)));
    this.voices.set(owner, [...(this.voices.get(owner) ?? []), voice]);
    return voice;
  }

  /** Pictures that a member may use, by id: those that they have sent or show already. Other ids are easy to guess. */
  picturesOf(member: Member): ReadonlyMap<number, Picture> {
    const { picture, profile_picture, profile_pictures } = member;
    const sent = this.pictures.get(member) ?? [];
    return byId([...sent, picture, profile_picture, ...profile_pictures]);
  }

  voicesOf = (member: Member): ReadonlyMap<number, Voice> =>
    byId([...(this.voices.get(member) ?? []), member.voice]);
}

const byId = <T extends { id: number }>(files: readonly (T | undefined)[]) =>
  new Map(files.flatMap((file) => (file ? [[file.id, file] as const] : [])));

const REVIEW_MS = 20_000;
/** Of each member's files. All of them are kept in memory. */
const MOST_BYTES = 200 * 1024 * 1024;
/** Phones record with 32,000 bits a second, however quiet it is. */
const RECORDED_BYTES_A_SECOND = 4000;
