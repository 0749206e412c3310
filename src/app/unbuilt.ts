/** Registered screens that are not built yet; opening one shows the placeholder. This list only gets shorter. */
export const unbuilt = ['views.CallingNotificationHint'] as const;
