type Message = Readonly<Record<string, unknown>>;

/** A service for messages between all members in a channel. Each call resolves when the service has done it. */
export interface RoomMessaging {
  createInstance(projectId: string): Promise<void>;
  login(member: { token: string; userId: string }): Promise<void>;
  logout(): Promise<void>;
  destroy(): Promise<void>;
  joinChannel(channel: { channelId: string }): Promise<void>;
  leaveChannel(channel: { channelId: string }): Promise<void>;
  sendMessage(sent: {
    channelId: string;
    message: Message;
    options: { enableOfflineMessaging: boolean; enableHistoricalMessaging: boolean };
  }): Promise<void>;
  renewToken(renewed: { token: string }): Promise<void>;
}
