/** Pictures need no permission: the system's picker returns only those that the member chooses. */
export type Permission = 'microphone' | 'camera' | 'location';

/** After "never_ask_again" only the system's settings can change the answer. */
export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';
