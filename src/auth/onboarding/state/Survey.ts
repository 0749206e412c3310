import { Strings } from '@/i18n/Strings';

/** How a member has found the app. `Ad` only leads to the kinds of advertisement and is itself no answer. */
export const Survey = {
  Sns: { id: 'sns', text: Strings.survey_sns },
  Ad: { id: 'ad', text: Strings.survey_ad },
  Ad_fb: { id: 'ad_facebook', text: Strings.survey_ad_fb },
  Ad_ig: { id: 'ad_instagram', text: Strings.survey_ad_ig },
  Ad_tiktok: { id: 'ad_tiktok', text: Strings.survey_ad_tiktok },
  Ad_google: { id: 'ad_google', text: Strings.survey_ad_google },
  Ad_other: { id: 'ad_other', text: Strings.survey_other },
  Kol: { id: 'kol_youtuber', text: Strings.survey_kol },
  Store: { id: 'iap_promotion', text: Strings.survey_store },
  SelfSearch: { id: 'self_search', text: Strings.survey_self_search },
  Other: { id: 'other', text: Strings.survey_other },
} as const;

export type SurveyAnswer = Exclude<(typeof Survey)[keyof typeof Survey]['id'], 'ad'>;
