/*
 * Creates the browser's hub once, when the module is loaded.
 */
import { createHub } from './hub';

export const roomMessaging = createHub();
