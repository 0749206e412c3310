import type { ComponentType } from 'react';
import { PKStage } from '../../pk/PKStage';
import { Stage } from '../../seats/Stage';
import { VideoStage } from '../../video/VideoStage';
import { useScene } from '../useScene';

const scenes: Record<ReturnType<typeof useScene>, ComponentType> = {
  contest: PKStage,
  video: VideoStage,
  seats: Stage,
};

/** What the room is there for: the people on their seats, or what its host has begun. */
export function Scene() {
  const Shown = scenes[useScene()];
  return <Shown />;
}
