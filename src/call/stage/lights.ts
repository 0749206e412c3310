/** The colours of the two who talk, and of what they have in common. */
export const EMBER = '#FFB98A';
export const ROSE = '#FF6BA0';
export const VIOLET = '#B69CFF';
