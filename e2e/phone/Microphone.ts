import { MediaStreamTrack, RtpHeader, RtpPacket } from 'werift';

const FRAME_MS = 20;
const TICKS_A_FRAME = 960;
/** A frame of the voice codec in which nothing is said. */
const silence = Buffer.from([0xf8, 0xff, 0xfe]);

/** Sends what a microphone hears in a quiet room, until it is released. */
export class Microphone {
  readonly track = new MediaStreamTrack({ kind: 'audio' });
  isOn = true;
  private frame = 0;
  private readonly timer = setInterval(() => this.send(), FRAME_MS);

  private send(): void {
    const { frame } = this;
    this.frame += 1;
    if (!this.isOn) return;
    const timestamp = (frame * TICKS_A_FRAME) >>> 0;
    const header = new RtpHeader({ sequenceNumber: frame & 0xffff, timestamp });
    this.track.writeRtp(new RtpPacket(header, silence));
  }

  release(): void {
    clearInterval(this.timer);
    this.track.stop();
  }
}
