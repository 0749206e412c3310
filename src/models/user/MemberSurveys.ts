import { setAsyncStorageItem } from '@/core/keep';
import { serviceNow } from '@/core/time/serviceClock';
import { DAY } from '@/core/time/units';
import { storage } from '@/platform/storage';
import { MemberPrices } from './MemberPrices';

const SURVEY = 'appSurveyTimeStamp';
const NPS_SURVEY = 'appNPSSurvey';

type Survey = 'inAppSurveyConfig' | 'NPSConfig';

/** Each survey comes once a run, at its own occasion, until it is done; one that was put off comes again after 30 days. */
export class MemberSurveys extends MemberPrices {
  shouldShowSurvey(occasion?: string): Promise<boolean> {
    return this.isSurveyDue('inAppSurveyConfig', SURVEY, occasion);
  }

  setSurveySkipFlag(): void {
    this.closeSurvey('inAppSurveyConfig', SURVEY, new Date(serviceNow()).toISOString());
  }

  setSurveyDoneFlag(): void {
    this.closeSurvey('inAppSurveyConfig', SURVEY, 'done');
  }

  shouldShowNPSSurvey(occasion?: string): Promise<boolean> {
    return this.isSurveyDue('NPSConfig', NPS_SURVEY, occasion);
  }

  setNPSSurveyDoneFlag(): void {
    this.closeSurvey('NPSConfig', NPS_SURVEY, 'done');
  }

  private async isSurveyDue(survey: Survey, key: string, occasion = 'login'): Promise<boolean> {
    if (occasion !== 'push') {
      const config = this[survey];
      if (!config?.enabled || config.scenario !== occasion) return false;
      const answer = await storage.get(key).catch(() => 'unreadable');
      // Anything but a date, such as "done", is no time to come back.
      if (answer !== null && !(serviceNow() - Date.parse(answer) >= 30 * DAY)) return false;
    }
    this.switchSurveyOff(survey);
    return true;
  }

  private closeSurvey(survey: Survey, key: string, answer: string): void {
    this.switchSurveyOff(survey);
    setAsyncStorageItem(key, answer);
  }

  private switchSurveyOff(survey: Survey): void {
    const config = this[survey];
    if (config) config.enabled = false;
  }
}
