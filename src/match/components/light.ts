import { lit } from '@/ui/lit';

/** The lights of the match tab, each for a square: the room's, and the one around whoever is looked at. */
export const dusk = lit('radial-gradient(circle, #F0476C3D, #8A3FA01F 38%, #8A3FA000 68%)');
export const ember = lit('radial-gradient(circle, #FF9F7066, #F0476C33 30%, #8A3FA000 66%)');
