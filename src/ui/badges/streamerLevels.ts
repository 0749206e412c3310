/**
 * Caps for streamers' pictures: level 9 shows 6, or 8 under contract.
 */
export const maxStreamerLevel = 6;
export const maxContractedStreamerLevel = 8;
