import { createStore } from '@/core/createStore';
import { forgetAtLogout } from '@/core/session/forget';

/** Members who have said something in a live room get no suggested first words until the app restarts. */
export const hasSpoken = createStore(false);
forgetAtLogout(() => hasSpoken.set(false));
