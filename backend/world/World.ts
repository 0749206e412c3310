import { EventEmitter } from 'node:events';
import { Calls } from './Calls';
import { Clock } from './Clock';
import { Mates } from './Mates';
import { Members } from './Members';
import { Rooms } from './Rooms';
import type { WorldEmitter } from './WorldEvents';

/** Everything the service knows, in memory: each start is the same fresh world. */
export class World {
  readonly clock = new Clock();
  readonly events: WorldEmitter = new EventEmitter();
  readonly members = new Members();
  readonly rooms = new Rooms(this.clock, this.events);
  readonly mates = new Mates(this.clock, this.events, this.rooms);
  readonly calls = new Calls(this.clock, this.events);

  /** The address under which devices reach this service, without a trailing slash. */
  constructor(readonly origin: string) {}
}
