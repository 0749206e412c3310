import { createStore } from '@/core/createStore';
import { forgetAtLogout } from '@/core/session/forget';

/** Whoever has said something in a live room needs no help with the first words any more, until the app starts anew. */
export const hasSpoken = createStore(false);
forgetAtLogout(() => hasSpoken.set(false));
