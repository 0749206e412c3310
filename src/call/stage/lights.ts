/** The colours of the two, and of their common things. */
export const EMBER = '#FFB98A';
export const ROSE = '#FF6BA0';
export const VIOLET = '#B69CFF';
