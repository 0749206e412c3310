import type { Once } from '@/api/route';
import { sendOnce } from '@/core/sendOnce';
import type { Id } from '@/core/session/state';

/**
 * Changes what the service has under an id, and shows it once the service has done so. The last change counts, also after
 * one of which nobody knew what had come of it.
 */
export async function changeOnce<Change extends object>(
  operation: (id: Id, change: Change, once?: Once) => Promise<unknown>,
  id: Id,
  change: Change,
  show: () => void,
): Promise<void> {
  const amend = () => operation(id, change);
  await sendOnce(operation, [id, change], { which: id, amend, arrive: show });
  show();
}
