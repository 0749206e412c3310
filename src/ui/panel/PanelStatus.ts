/** The two places of a panel, as indexes of its snap points. */
export const PanelStatus = { Show: 0, Dismiss: 1 } as const;
export type PanelStatus = (typeof PanelStatus)[keyof typeof PanelStatus];
