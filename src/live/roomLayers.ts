import type { ComponentType } from 'react';

type Loader = () => Promise<{ default: ComponentType }>;

/**
 * What lies over a live room beside its own parts. Each decides by itself when there is something to see, and lets every
 * touch through that it doesn't answer.
 */
export const roomLayers: {
  /** Between the ground and the people. */
  ground: readonly Loader[];
  /** Over the people, below conversation and controls. */
  stage: readonly Loader[];
  /** Over everything but sheets and hints. */
  air: readonly Loader[];
} = { ground: [], stage: [], air: [] };
