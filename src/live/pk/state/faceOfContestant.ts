/*
 * Maps a contestant's snake_case fields onto the names that faceOf takes.
 */
import { faceOf } from '@/ui/faceOf';
import type { Contestant } from './Contest';

export const faceOfContestant = ({ user_id, gender, profile_picture }: Contestant) =>
  faceOf({ id: user_id, gender, profilePicture: profile_picture });
