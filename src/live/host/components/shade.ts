/** Keeps the head's texts readable on any background. */
export const SHADE = 'rgba(0,0,0,0.3)';
