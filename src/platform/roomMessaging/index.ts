/*
 * Creates one hub at loading, shared by all its importers.
 */
import { createHub } from './createHub';

export const roomMessaging = createHub();
