import { useState } from 'react';
import { movementWanted } from '../movement';
import { canBeApart, DrawnApart, readyApart } from './DrawnApart';
import { DrawnInPage, player } from './DrawnInPage';
import type { VectorAnimationProps, VectorDocument } from './types';

export { isVectorDocument, type VectorDocument } from './types';

/** Resolves when an animation can start at once. */
export async function readyToPlay(document: VectorDocument): Promise<void> {
  await (canBeApart(document) ? readyApart().catch(player) : player());
}

/** Draws in a worker where possible, since each frame would hold up the page. */
export function VectorAnimation(props: VectorAnimationProps) {
  const { document, progress } = props;
  const [hasFailed, setFailed] = useState(false);
  const isApart = progress === undefined && movementWanted() && !hasFailed && canBeApart(document);
  return isApart ? (
    <DrawnApart {...props} onFail={() => setFailed(true)} />
  ) : (
    <DrawnInPage {...props} />
  );
}
