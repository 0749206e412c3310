/** Pictures need no permission of their own: the system's picker hands over only what the member chose. */
export type Permission = 'microphone' | 'camera' | 'location';

/** After "never_ask_again" only the system's settings can change the answer. */
export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';
