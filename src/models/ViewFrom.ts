/** Where a shared screen, panel or badge was opened from. */
export const ViewFrom = {
  VoiceRoom: 'voice_room',
  DiscoverView: 'discoverView',
  LiveStreaming: 'live_streaming',
  LiveStreamingEnd: 'live_streaming_end',
  RoomHistoryList: 'room_history_list',
  Forum: 'forum',
  Match: 'match',
} as const;

export type ViewFrom = (typeof ViewFrom)[keyof typeof ViewFrom];
