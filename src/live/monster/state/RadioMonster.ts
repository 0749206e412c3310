import type { Id } from '@/core/session/state';
import { number, raw, serverRecord, text } from '@/models/serverRecord';

/** A monster that comes to every live room of a region for a while. */
export class RadioMonster extends serverRecord({
  id: raw<Id>('banner_id'),
  /** The present value comes from another node. */
  currentHp: number('current_hp'),
  maxHp: number('max_hp'),
  startTime: text('start_time'),
  endTime: text('end_time'),
  filterLanguages: number('filter_languages'),
  version: number('version'),
  fullHpImage: text('full_hp_image'),
  hurtImage: text('hurt_image'),
  lowHpImage: text('low_hp_image'),
  timesUpImage: text('times_up_image'),
  deathImage: text('death_image'),
}) {}
