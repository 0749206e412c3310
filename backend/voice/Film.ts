import { MediaStreamTrack, RtpHeader, RtpPacket } from 'werift';
import type { Member } from '../world/Member';
import type { Camera } from './Guest';

const FRAME_MS = 100;
const FRAMES = 24;
const TICKS_A_FRAME = 90 * FRAME_MS;
const PACKET = 1_100;

/** Pictures of each resident who sings, drawn when they are first seen: silent, and with an open mouth. */
const films = new Map<Member, Buffer[]>();

async function frameOf(member: Member, place: number, isSinging: boolean): Promise<Buffer> {
  const film = films.get(member) ?? [];
  films.set(member, film);
  const at = place + (isSinging ? FRAMES : 0);
  film[at] ??= await import('../pictures/drawFrame').then(({ drawFrame }) =>
    drawFrame(member, place / FRAMES, isSinging),
  );
  return film[at];
}

/** A resident's camera. Each of its pictures stands by itself, so that new viewers see it at once. */
export class Film implements Camera {
  readonly track = new MediaStreamTrack({ kind: 'video' });
  private frame = 0;
  private sent = 0;
  private isDrawing = false;
  private readonly timer = setInterval(() => void this.show(), FRAME_MS);

  constructor(
    private readonly member: Member,
    private readonly isSinging: () => boolean,
  ) {}

  refresh(): void {}

  stop(): void {
    clearInterval(this.timer);
    this.track.stop();
  }

  private async show(): Promise<void> {
    const number = this.frame++;
    // The first round is drawn while it is sent, and may take its time.
    if (this.isDrawing) return;
    this.isDrawing = true;
    // The mouth closes between two tones.
    const isOpen = this.isSinging() && number % 4 < 2;
    const picture = await frameOf(this.member, number % FRAMES, isOpen).catch(() => undefined);
    this.isDrawing = false;
    // One picture fewer; the next one may be drawn again.
    if (!picture) return;
    for (let start = 0; start < picture.length; start += PACKET) {
      const header = new RtpHeader({
        sequenceNumber: this.sent++ & 0xffff,
        timestamp: (number * TICKS_A_FRAME) >>> 0,
        marker: start + PACKET >= picture.length,
      });
      const isFirst = Buffer.from([start === 0 ? 0x10 : 0]);
      const payload = Buffer.concat([isFirst, picture.subarray(start, start + PACKET)]);
      this.track.writeRtp(new RtpPacket(header, payload));
    }
  }
}
