/** A partner of a campaign, as the server sends it: no member, but a recorded voice. */
export interface RecordedMate {
  name?: string;
  age?: number;
  /** True for a man. */
  gender?: boolean;
  avatar_url?: string;
  /** Kilometres. */
  distance?: number;
  audio_url?: string;
  reward_type?: string;
}
