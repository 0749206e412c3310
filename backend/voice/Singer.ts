import { MediaStreamTrack, RtpHeader, RtpPacket } from 'werift';
import type { Member } from '../world/Member';
import { Film } from './Film';
import type { Guest } from './Guest';
import { FRAME_MS, sing } from './sing';
import { pitchOf } from './tunes';

const TICKS_A_FRAME = 960;

/** The song of each resident, made when it is first heard. */
const songs = new Map<Member, ReturnType<typeof sing>>();

function songOf(member: Member) {
  const song = songs.get(member) ?? sing(pitchOf(member), member.id);
  songs.set(member, song);
  return song;
}

/** A resident in a voice channel: it greets the others, again and again, and hears nothing. */
export class Singer implements Guest {
  readonly microphone = new MediaStreamTrack({ kind: 'audio' });
  readonly isMuted = false;
  readonly showsVideo: boolean;
  readonly camera?: Film;
  isSpeaking = false;
  private frame = 0;
  /** Silence is not sent, and numbered frames would look like packets that got lost on the way. */
  private sent = 0;
  private readonly began = Date.now();
  private readonly timer = setInterval(() => this.catchUp(), FRAME_MS);

  constructor(
    readonly member: Member,
    showsVideo = false,
  ) {
    this.showsVideo = showsVideo;
    if (showsVideo) this.camera = new Film(member, () => this.isSpeaking);
  }

  hear(): void {}
  see(): void {}
  borrow(): void {}
  tell(): void {}

  stop(): void {
    clearInterval(this.timer);
    this.microphone.stop();
    this.camera?.stop();
  }

  /** Timers are never exact: what is due is sent. */
  private catchUp(): void {
    const song = songOf(this.member);
    for (const due = (Date.now() - this.began) / FRAME_MS; this.frame < due; this.frame++) {
      const payload = song[this.frame % song.length];
      if (payload) {
        const header = new RtpHeader({
          sequenceNumber: this.sent++ & 0xffff,
          timestamp: (this.frame * TICKS_A_FRAME) >>> 0,
          // The player may catch up in the silence before.
          marker: !this.isSpeaking,
        });
        this.microphone.writeRtp(new RtpPacket(header, payload));
      }
      this.isSpeaking = payload !== undefined;
    }
  }
}
