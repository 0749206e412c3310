import { number, serverRecord } from './serverRecord';

/** The member's G level. The stages count experience points. */
export class GLevelInfo extends serverRecord({
  gLevel: number('g_level'),
  currentStage: number('current_stage'),
  nextStage: number('next_stage'),
  /** Where the current level began. */
  lastStage: number('last_stage'),
}) {}
