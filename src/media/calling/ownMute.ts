import { Constants } from '@/core/Constants';
import { createStore } from '@/core/createStore';
import { setAsyncStorageItem } from '@/core/keep';
import { quietly } from '@/core/quietly';
import { calling } from '@/platform/calling';
import { storage } from '@/platform/storage';

const muted = createStore(false);
let talk = '';
/** The talk in which the member has muted themselves, as the device has kept it. Unknown until it was read. */
let mutedTalk: string | undefined;

function take(isMuted: boolean): void {
  muted.set(isMuted);
  quietly(() => calling.mute(isMuted));
}

async function restore(id: string): Promise<void> {
  const kept = (await storage.get(Constants.MUTED_TALK)) ?? '';
  // The member may have pressed meanwhile.
  mutedTalk ??= kept;
  if (talk === id && mutedTalk === id) take(true);
}

/**
 * The member's choice in a call or match. Whoever has muted themselves stays muted until they press: friends go on
 * talking in another channel, and the app may have been started anew.
 */
export const ownMute = {
  use: muted.use,

  /** Called before the talk's channel is joined. */
  begin(id: string): void {
    talk = id;
    take(mutedTalk === id);
    if (mutedTalk === undefined) quietly(() => restore(id));
  },
  /** The next talk's button does not show this one's choice. */
  end: () => muted.set(false),

  set(isMuted: boolean): void {
    mutedTalk = isMuted ? talk : '';
    take(isMuted);
    void setAsyncStorageItem(Constants.MUTED_TALK, mutedTalk);
  },
};
