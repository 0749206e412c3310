import { quietly } from '@/core/quietly';
import { onNetworkReturn } from '@/platform/network';

/** The other one waits for this news: without a network it goes out as soon as there is one again. */
export async function tellSurely(tell: () => Promise<unknown>): Promise<void> {
  const again = onNetworkReturn(() =>
    quietly(async () => {
      await tell();
      again.remove();
    }),
  );
  await tell();
  again.remove();
}
