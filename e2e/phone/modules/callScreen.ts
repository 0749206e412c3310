/*
 * Holds at most one call and tells the script when it rings, is answered and ends. News that comes
 * before the script listens waits in a list and is told in its old order once the script observes
 * 'callAnswered'.
 */
import { randomUUID } from 'node:crypto';
import type { Native, Part } from './Native';

interface Call {
  readonly id: string;
  readonly push: object;
  isAnswered: boolean;
}

/** An iPhone's own call screen, as `modules/callScreen` shows it. */
export class CallScreen {
  private call: Call | undefined;
  private untold: (readonly [event: string, news: object])[] = [];
  private isHeard = false;

  constructor(private readonly native: Native) {}

  get isShown() {
    return this.call !== undefined;
  }

  private tell(event: string, news: object): void {
    if (this.isHeard) this.native.tellFrom('CallScreen', event, news);
    else this.untold.push([event, news]);
  }

  ring(push: object): void {
    // Without the script's wish to ring, nothing is shown or told.
    if (!this.native.system.rings) return;
    this.call = { id: randomUUID(), push, isAnswered: false };
    this.tell('callRings', this.call);
  }

  answer(): void {
    if (!this.call) throw new Error('Nobody calls');
    // An untold 'callRings' holds this same object, so told late it already says that the call is
    // answered.
    this.call.isAnswered = true;
    this.tell('callSound', { isOn: true });
    this.tell('callAnswered', this.call);
  }

  hangUp(): void {
    if (!this.call) throw new Error('Nobody calls');
    const { call } = this;
    this.call = undefined;
    this.tell('callEnded', call);
  }

  readonly part: Part = {
    expoModules: {
      CallScreen: {
        startObserving: (event: string) => {
          if (event !== 'callAnswered') return;
          // The listening code ends first. `isHeard` must be set before the loop, or `tell` would
          // put the news back.
          setTimeout(() => {
            this.isHeard = true;
            for (const [one, news] of this.untold.splice(0)) this.tell(one, news);
          });
        },
        ring: async (isWanted: boolean) => {
          this.native.system.rings = isWanted;
        },
        token: async () => (this.native.system.rings ? 'voip-token' : null),
        calls: async () => (this.call ? [this.call] : []),
        end: async (id: string) => {
          // An old id must not end a newer call.
          if (this.call?.id === id) this.call = undefined;
        },
      },
    },
  };
}
