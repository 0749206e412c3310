/** The experiments, as the remote flag file names them; "1" is on. */
export const flags = {
  enable_new_premium_aurix_paywall: '1',
  enable_aurix_weekly_plan: '0',
  enable_spotlight: '1',
  enable_premium_aurix_weekly_plan: '0',
  vip_intro_plan: '0',
  enable_new_newbie_paywall: '0',
};
