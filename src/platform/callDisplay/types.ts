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
   * Until it is removed, `RingStarCall` reports each such push, `JoinStarCall` and `LeaveStarCall` the member's actions
   * there, and `VOIPToken` a new token. Earlier events come first.
   */
  followCallDisplay(): { remove(): void };
  /** Lets such pushes ring this phone, until it is told otherwise: that also ends the calls there. */
  ringForCalls(isWanted: boolean): Promise<void>;
  /** The service's token for such pushes to this phone. */
  getVOIPToken(): Promise<string | undefined>;
  /** The push of the call that the member has answered there. */
  getInitialVOIPNotification(): Promise<VoipNotification | undefined>;
  /** Whether the phone rings by itself for the call or partner of this id. */
  isRungByPhone(id?: Id): Promise<boolean>;
  /** Marks the call there as a video call. */
  announceVideo(id?: Id): void;
  /** The text beside the running call. */
  updateCallKitDisplay(text: string): void;
  /** Closes the call screen of this call or partner. */
  hangupCallKit(id?: Id): void;
  /** The same, unless the member has answered there. */
  silenceCallKit(id?: Id): void;
  /** Shows there whether the microphone is muted. */
  muteCallKit(isMuted: boolean): void;
  /** Reports presses on its mute button, which works until this is removed. */
  onMutedByPhone(listener: (isMuted: boolean) => void): { remove(): void };
}
