import { useState } from 'react';
import { movementWanted } from '../movement';
import { canBeApart, DrawnApart, readyApart } from './DrawnApart';
import { DrawnInPage, player } from './DrawnInPage';
import type { VectorAnimationProps, VectorDocument } from './types';

export { isVectorDocument, type VectorDocument } from './types';

/** Resolves when an animation would be seen at once. */
export async function readyToPlay(document: VectorDocument): Promise<void> {
  await (canBeApart(document) ? readyApart().catch(player) : player());
}

/** Where it can be, it is drawn beside the page, whose own work it would hold up for each picture. */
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
