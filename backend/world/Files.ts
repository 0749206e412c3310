import { pitchOf, tuneSeconds } from '../voice/tunes';
import type { Clock } from './Clock';
import type { Member, Picture, Voice } from './Member';
import { Refusal } from './Refusal';
import { webmSeconds } from './webmSeconds';

interface Stored {
  readonly type: string;
  readonly bytes: Buffer;
}

/** Pictures and recordings that members sent, and the addresses of those that are drawn. */
export class Files {
  private readonly stored = new Map<number, Stored>();
  private readonly pictures = new Map<number, Picture>();
  private readonly voices = new Map<number, Voice>();

  /** Stands for a picture that the member has not paid for. */
  readonly veiled: Picture;

  constructor(
    private readonly clock: Clock,
    private readonly origin: string,
    private readonly nextId: () => number,
  ) {
    this.veiled = this.picture('/pictures/scene/locked.png');
  }

  get(id: unknown): Stored {
    const file = this.stored.get(Number(id));
    if (!file) throw new Refusal('This file does not exist.');
    return file;
  }

  address = (path: string): string => `${this.origin}${path}`;

  /** A picture under an address, with every size the app asks for. */
  picture(path: string, id = this.nextId()): Picture {
    const url = this.address(path);
    const sizes = { url, thumb: { url }, normal: { url }, medium: { url } };
    const picture = { ...sizes, id, asset: sizes, clear: sizes, review_status: 'passed' } as const;
    this.pictures.set(id, picture);
    return picture;
  }

  addPicture(file: Stored): Picture {
    const id = this.nextId();
    this.stored.set(id, file);
    return this.picture(`/files/${id}`, id);
  }

  /** A picture for a profile. Whoever looks at it takes a moment, and lets it pass. */
  review(file: Stored, pass?: () => void): Picture {
    const picture: Picture = Object.assign(this.addPicture(file), { review_status: 'pending' });
    this.clock.after(REVIEW_MS, () => {
      if (picture.review_status !== 'pending') return;
      picture.review_status = 'passed';
      pass?.();
    });
    return picture;
  }

  /** A recording under an address. */
  voice(path: string, duration: number, id = this.nextId()): Voice {
    const voice = { id, asset: { url: this.address(path) }, duration };
    this.voices.set(id, voice);
    return voice;
  }

  /** A member's own tune, so many times. */
  hum(member: Member, times: number): Voice {
    const path = `/voices/${pitchOf(member)}/${member.id}/${times}.wav`;
    return this.voice(path, Math.round(tuneSeconds(member.id, times)));
  }

  addVoice(file: Stored): Voice {
    const id = this.nextId();
    this.stored.set(id, file);
    const seconds = webmSeconds(file.bytes) ?? file.bytes.length / RECORDED_BYTES_A_SECOND;
    return this.voice(`/files/${id}`, Math.max(1, Math.round(seconds)), id);
  }

  pictureWithId = (id: unknown): Picture | undefined => this.pictures.get(Number(id));
  voiceWithId = (id: unknown): Voice | undefined => this.voices.get(Number(id));
}

const REVIEW_MS = 20_000;
/** Phones record with 32,000 bits a second, however quiet it is. */
const RECORDED_BYTES_A_SECOND = 4000;
