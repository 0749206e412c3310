import { session } from '@/core/session/state';

/** The font sizes of the conversation, with everything that scales along. */
const LiveFont = {
  S: {
    messageText: { fontSize: 14, lineHeight: 24 },
    commentContainer: { paddingVertical: 0 },
    avatar: 30,
    messagesAvatar: 24,
    donatorsRankingCrown: { width: 12, height: 6, top: -1, start: 9 },
    campaignBadge: 16,
    clanBadgeImage: { width: 79, height: 18 },
    clanBadgeText: { fontSize: 10 },
    followIcon: 12,
  },
  M: {
    messageText: { fontSize: 16, lineHeight: 20 },
    commentContainer: { paddingVertical: 2 },
    avatar: 32.5,
    messagesAvatar: 26,
    donatorsRankingCrown: { width: 14, height: 8, top: -2, start: 9 },
    campaignBadge: 20,
    clanBadgeImage: { width: 83, height: 22 },
    clanBadgeText: { fontSize: 12 },
    followIcon: 14,
  },
  L: {
    messageText: { fontSize: 18, lineHeight: 24 },
    commentContainer: { paddingVertical: 4 },
    avatar: 35,
    messagesAvatar: 28,
    donatorsRankingCrown: { width: 16, height: 10, top: -3, start: 10 },
    campaignBadge: 24,
    clanBadgeImage: { width: 87, height: 26 },
    clanBadgeText: { fontSize: 14 },
    followIcon: 16,
  },
} as const;

/** The member's chosen size. */
export const liveFont = () => LiveFont[session.radioRoomFontSize];
