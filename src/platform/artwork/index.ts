import { packed } from '../../../assets/drawn/packed';
import type { Artwork } from './types';

export const artwork: Artwork = packed;
