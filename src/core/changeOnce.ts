import { Once } from '@/api/route';
import { sendOnce } from './sendOnce';

/**
 * Sets at the service what has one value at a time, such as a switch, and shows it once the service has done so, also if
 * only the answer was lost: `changeOnce(client.toggleNotification, [id, { enable }], { which: id, show })`. The last change
 * counts, also after one of which nobody knew what had come of it.
 */
export async function changeOnce<Args extends unknown[], Answer>(
  operation: (...args: [...Args, once: Once]) => Promise<Answer>,
  args: [...Args],
  { which, show }: { readonly which: unknown; readonly show: (answer: Answer) => void },
): Promise<void> {
  const amend = () => operation(...args, new Once());
  show(await sendOnce(operation, args, { which, amend, arrive: show }));
}
