import { createStore } from './createStore';

/** Whether the phone's own settings keep sensitive content away from the member. */
export const contentProtection = createStore(true);
