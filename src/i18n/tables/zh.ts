/** Texts that only members who read Chinese see: the hosts' withdrawals, the game beside the waiting line. */
export const own = {
  matchGame: '配對等待中，來玩個小遊戲吧！',
  likeTabs_game: '一起玩龍虎鬥',
  onlineTabView_game: '正在玩龍虎鬥',
  onlineTabView_game_button: 'JOIN',
  liveFacebookVerifiedDialog_title: '開啟完整直播功能',
  liveFacebookVerifiedDialog_desc: '為了確認帳號的真實性，請先完成驗證，就能開啟完整的直播功能。',
  angelReportsSummaryView_tabWithdrawRecords: '提領',
  angelReportsDetailView_diamond_title: '審核中的鑽石',
  angelReportsDetailView_diamond: '鑽石',
  angelReportsDetailView_diamondHint:
    '1. 直播獲得的鑽石，會在每場直播結束後計入。\n2. 審核通過的鑽石，會在每週一中午 12 點自動轉入下方餘額。',
  angelReportsSummaryView_withdrawRecord: '審核中的魅力值',
  angelReportsSummaryView_withdrawRecordHint:
    '1. 基本魅力值在每場直播結束後計入，當月的等級加成魅力值在次月 2 日計入（基本魅力值以一級計算）。\n2. 審核通過的魅力值，會在 7 天後轉入下方餘額，並從審核中的魅力值扣除。',
  angelReportsSummaryView_withdrawBalance: '我的餘額',
  angelReportsSummaryView_withdrawBalanceHint:
    '1. 餘額滿 NT$1,000 即可申請提領。\n2. 每月 1～10 日申請，當月 15 日出款；11～20 日申請，當月 25 日出款；21～31 日申請，次月 5 日出款。\n3. 單筆出款滿 27,470 元，將代扣 2.11% 二代健保補充保費；滿 88,501 元，另代扣 5% 所得稅。\n4. 請務必填寫正確、完整的本人銀行帳戶，否則將無法出款，需在下次出款日前更正。',
  angelReportsSummaryView_withdrawRecordHistory: '提領紀錄',
  angelReportsSummaryView_withdrawRecordSubTitle: '僅顯示最近兩個月的紀錄',
  angelReportsSummaryView_withdrawRecordMoney: '{0}/{1} 出款',
  angelReportsSummaryView_withdrawTimeReminder:
    '（出款日遇假日，順延至下一個工作日；特殊情況將在 LINE 群組公告）',
  angelReportsSummaryView_withdrawProcessHint: '處理中',
  withdrawView_exchangeRules_diamonds: '如何將鑽石兌換成現金',
  withdrawView_withdrawDesc_diamonds: '每月 1 日結算，上個月未提領的鑽石會歸零。',
  withdrawView_howToEarnMoreCatnipDescV2: '開直播、收禮物，就能累積魅力值。',
  withdrawView_howToWithdrawCashTitleV2: '如何兌換現金？',
  withdrawView_howToWithdrawCashDescV2:
    '只有通過平台審核的直播主可以兌換現金。魅力值滿 {0} 就能按下申請按鈕提出審核，通過後即可用鑽石兌換現金。',
  signinView_krPolicySignUpAgree: ' 我同意',
};

/**
 * loadStrings lays this table over the English one, so a key missing here reads English. The
 * spread matters to the check in tables.test.ts: a key that English doesn't know passes only if it
 * is in own, and its placeholders are then compared with nothing. Any other key added here must
 * exist in English and keep the same placeholders, save those listed in otherPlaceholders. An
 * entry placed after the spread would win over one of the same name in own.
 */
export default { ...own };
