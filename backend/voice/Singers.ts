/*
 * Keeps at most one singing resident in each channel where a real device is seated. Every review()
 * compares the relay's channels with the singers at work, brings those who are wanted and
 * dismisses the others, so it can be repeated at any time. Whoever stops using it calls close(),
 * since the singers run on timers of their own.
 */
import { ClientRole } from '@/platform/calling/types';
import type { World } from '../world/World';
import { speakersIn } from './channelRights';
import type { Relay } from './Relay';
import { Singer } from './Singer';

/** Brings residents to the channels where somebody waits for them, and takes them away when they are alone. */
export class Singers {
  private readonly singers = new Map<string, Singer>();

  constructor(
    private readonly world: World,
    private readonly relay: Relay,
  ) {}

  review(): void {
    for (const channel of this.relay.names()) {
      const hasListener = this.relay.guestsIn(channel).some((guest) => !(guest instanceof Singer));
      if (hasListener) this.bring(channel);
      else this.dismiss(channel);
    }
    // A channel may have vanished from the relay with its singer still at work, and the loop above
    // does not meet it.
    for (const channel of this.singers.keys()) {
      if (!this.relay.names().includes(channel)) this.dismiss(channel);
    }
  }

  close(): void {
    for (const channel of [...this.singers.keys()]) this.dismiss(channel);
  }

  private bring(channel: string): void {
    if (this.singers.has(channel)) return;
    const { residents } = this.world;
    const member = speakersIn(this.world, channel).find((speaker) => residents.has(speaker));
    if (!member) return;
    // A resident without a stream of their own gives undefined here, and the singer then shows no
    // video.
    const { showsVideo } = this.world.streams.of(member) ?? {};
    const singer = new Singer(member, showsVideo);
    this.singers.set(channel, singer);
    this.relay.join(channel, singer, ClientRole.Speaker);
  }

  private dismiss(channel: string): void {
    const singer = this.singers.get(channel);
    if (!singer) return;
    this.singers.delete(channel);
    singer.stop();
    this.relay.leaveAll(singer);
  }
}
