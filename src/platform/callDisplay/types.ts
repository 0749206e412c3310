type Id = number | string;

/** The push that rings an iPhone for a call, or for a partner in a match. */
export interface VoipNotification {
  type?: string;
  /** The call's id. */
  rid?: Id;
  mate?: { id: Id };
}

/** The system's own call screen, which iPhones show for such pushes, also while they are locked. */
export interface CallDisplay {
  /**
   * Until it is removed, `RingStarCall` tells of each such push, `JoinStarCall` and `LeaveStarCall` what the member does
   * there, and `VOIPToken` that the token has changed. What happened before comes first.
   */
  followCallDisplay(): { remove(): void };
  /** Under it the service reaches this phone with such pushes. */
  getVOIPToken(): Promise<string | undefined>;
  /** The push whose call the member has answered there. */
  getInitialVOIPNotification(): Promise<VoipNotification | undefined>;
  /** Whether the phone rings by itself for the call or partner of this id. */
  isRungByPhone(id?: Id): Promise<boolean>;
  /** Says there that whoever answers this call is seen. */
  announceVideo(id?: Id): void;
  /** The text beside the call that goes on there. */
  updateCallKitDisplay(text: string): void;
  /** Ends what is shown there for this call or partner. */
  hangupCallKit(id?: Id): void;
  /** The same, unless the member has answered it there. */
  silenceCallKit(id?: Id): void;
  /** Shows there whether the microphone is closed. */
  muteCallKit(isMuted: boolean): void;
  /** Hears of presses on its button for the microphone, which works until this is removed. */
  onMutedByPhone(listener: (isMuted: boolean) => void): { remove(): void };
}
