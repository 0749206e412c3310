import { setAsyncStorageItem } from '@/core/keep';
import { DAY } from '@/core/time/units';
import { storage } from '@/platform/storage';
import type { MemberCoupons as Member } from './MemberCoupons';
import { memoryOf } from './memoryOf';

type Check = (this: Member) => Promise<boolean>;
type IsOn = (member: Member) => boolean | undefined;

/** True the first time on this device, and never again. Without working storage it would come at every start, so never then. */
const once = (key: string, isOn: IsOn, { againForAdmins = false } = {}): Check =>
  async function () {
    const { done } = memoryOf(this);
    try {
      if (againForAdmins && this.isAdmin) await storage.remove(key);
      if (!isOn(this) || done.has(key)) return false;
      const before = await storage.get(key);
      done.add(key);
      if (before !== null) return false;
      await storage.set(key, 'true');
      return true;
    } catch {
      return false;
    }
  };

async function isMarked(member: Member, key: string, whenUnreadable: boolean): Promise<boolean> {
  const { done } = memoryOf(member);
  if (done.has(key)) return true;
  const marked = await storage.get(key).then(
    (value) => value !== null,
    () => whenUnreadable,
  );
  if (marked) done.add(key);
  return marked;
}

/** True until the screen has marked the thing as shown. */
const untilMarked = (key: string, isOn: IsOn = () => true, { oncePerRun = false } = {}): Check =>
  async function () {
    if (!isOn(this) || (await isMarked(this, key, true))) return false;
    if (oncePerRun) memoryOf(this).done.add(key);
    return true;
  };

/** Marks the thing as shown. Answers false: the hint is not due any more. */
const mark = (key: string) =>
  function (this: Member): false {
    memoryOf(this).done.add(key);
    setAsyncStorageItem(key, 'true');
    return false;
  };

type Survey = 'inAppSurveyConfig' | 'NPSConfig';

function switchOff(member: Member, survey: Survey) {
  const config = member[survey];
  if (config) config.enabled = false;
}

/** True once a run at the survey's own occasion, until it is done; a survey that was put off comes again after 30 days. */
const surveyDue = (survey: Survey, key: string) =>
  async function (this: Member, occasion = 'login'): Promise<boolean> {
    if (occasion !== 'push') {
      const config = this[survey];
      if (!config?.enabled || config.scenario !== occasion) return false;
      const answer = await storage.get(key).catch(() => 'unreadable');
      // Anything but a date, such as "done", is no time to come back.
      if (answer !== null && !(Date.now() - Date.parse(answer) >= 30 * DAY)) return false;
    }
    switchOff(this, survey);
    return true;
  };

const surveyAnswered = (survey: Survey, key: string, answer: () => string) =>
  function (this: Member): void {
    switchOff(this, survey);
    setAsyncStorageItem(key, answer());
  };

const STAR_UNLOCKED = 'UNLOCK_STAR_MISSION_COMPLETED';

/** A wink hello that was sent may be offered again to members without a plan. */
const retargetDate = (member: Member) =>
  member.isAnyPremium() ? undefined : member.winkHelloConfig?.retarget_at;

/**
 * What this device remembers about hints, prompts and switches. The keys are the same for every account on it.
 * These functions become methods of `User`; none of them fails when the storage does.
 */
export const deviceFlags = {
  shouldShowStarTabIntro: once('STAR_TAB_INTRO', (me) => me.enableStarTabIntro, {
    againForAdmins: true,
  }),
  shouldShowSafeModeDialog: once('safeMode', (me) => me.enableSafeModeFilterPrompting),
  shouldShowBrivoCampaign: once('brivoCampaign', (me) => me.brivoCampaign?.enabled),
  shouldShowRatingReward: once('ratingReward', (me) => me.ratingRewardConfig?.enabled),

  shouldShowTopicHint: untilMarked('matchTopicHint'),
  hasShowTopicHint: mark('matchTopicHint'),
  shouldTopUpHint: untilMarked('topUpHint'),
  hasShowTopUpHint: mark('topUpHint'),
  shouldForumCreateHint: untilMarked('forumCreateHint'),
  hasShowForumCreateHint: mark('forumCreateHint'),
  shouldShowGalleryHint: untilMarked('shouldShowGalleryHint', (me) => me.waitingGallery?.enabled),
  setGalleryHint: mark('shouldShowGalleryHint'),
  shouldShowWinkReplyDialog: untilMarked(
    'showWinkReplyDialog',
    (me) => !me.isAngel && me.winkFemaleConfig?.enabled,
    { oncePerRun: true },
  ),
  setWinkReplyDialogShown: mark('showWinkReplyDialog'),

  /** The member has confirmed to be of age. */
  getHasShowConfirmAgeDialog(this: Member): Promise<boolean> {
    return isMarked(this, 'hasShowedConfirmAgeDialog', false);
  },
  setHasShowConfirmAgeDialog: mark('hasShowedConfirmAgeDialog'),

  /** Whether top picks were opened before on this device. Asking opens them. */
  async hasToggleTopPicksBot(this: Member): Promise<boolean> {
    const opened = await isMarked(this, 'TOP_PICKS_START', false);
    if (!opened) mark('TOP_PICKS_START').call(this);
    return opened;
  },

  shouldShowSurvey: surveyDue('inAppSurveyConfig', 'appSurveyTimeStamp'),
  setSurveySkipFlag: surveyAnswered('inAppSurveyConfig', 'appSurveyTimeStamp', () =>
    new Date().toISOString(),
  ),
  setSurveyDoneFlag: surveyAnswered('inAppSurveyConfig', 'appSurveyTimeStamp', () => 'done'),
  shouldShowNPSSurvey: surveyDue('NPSConfig', 'appNPSSurvey'),
  setNPSSurveyDoneFlag: surveyAnswered('NPSConfig', 'appNPSSurvey', () => 'done'),

  async shouldShowCansRewardHint(this: Member): Promise<boolean> {
    if (!this.premiumChatConfig?.enabled) return false;
    const memory = memoryOf(this);
    const stored = () => storage.get('LineRewardTimestamp').then(Number, () => Date.now());
    memory.lineRewardAt ??= await stored();
    return Date.now() - memory.lineRewardAt > 3 * DAY;
  },
  async setLineRewardTimestamp(this: Member): Promise<number> {
    const now = Date.now();
    memoryOf(this).lineRewardAt = now;
    await setAsyncStorageItem('LineRewardTimestamp', String(now));
    return now;
  },
  async setPremiumTimestamp(this: Member): Promise<number> {
    const now = Date.now();
    await setAsyncStorageItem('PremiumTimestamp', String(now));
    return now;
  },

  /** The member is matched at a place of their choice, not where the phone is. */
  async isFlyingMode(this: Member): Promise<boolean> {
    const memory = memoryOf(this);
    memory.flyingMode ??= await storage.get('FLYING_MODE').then(
      (value) => value === 'true',
      () => undefined,
    );
    return memory.flyingMode ?? false;
  },
  async enableFlyingMode(this: Member, on: boolean): Promise<boolean> {
    memoryOf(this).flyingMode = on;
    await setAsyncStorageItem('FLYING_MODE', String(on));
    return on;
  },

  /** The star tab opens after the first match call that lasted. Administrators see it locked at every start. */
  async isStarTabLocked(this: Member): Promise<boolean> {
    const memory = memoryOf(this);
    try {
      if (this.isAdmin) await storage.remove(STAR_UNLOCKED);
      if (!this.enableStarUnlockMission) return false;
      memory.isStarTabUnlocked = (await storage.get(STAR_UNLOCKED)) !== null;
    } catch {
      // What this run knows has to do.
    }
    return Boolean(this.enableStarUnlockMission) && !memory.isStarTabUnlocked;
  },
  setStarUnlockMissionCompletedFlag(this: Member): void {
    const memory = memoryOf(this);
    if (!this.enableStarUnlockMission || memory.isStarTabUnlocked) return;
    memory.isStarTabUnlocked = true;
    setAsyncStorageItem(STAR_UNLOCKED, 'true');
  },
  /** Unlocked, and the tab is still to be added. */
  isStarMissionCompleted(this: Member): boolean {
    return (
      Boolean(this.enableStarUnlockMission) &&
      memoryOf(this).isStarTabUnlocked &&
      !this.tabs?.includes('star')
    );
  },

  async shouldShowWinkHello(this: Member, trigger?: 'profile' | 'toggle'): Promise<boolean> {
    const config = this.winkHelloConfig;
    const { done } = memoryOf(this);
    if (!(config?.enabled || config?.retarget_at) || done.has('winkHello')) return false;
    done.add('winkHello');
    const sent = await storage.get('winkHello').catch(() => undefined);
    if (sent === undefined) return false;
    const afterProfile = trigger === 'profile' && Boolean(config.show_after_profile);
    if (sent === null) {
      return (
        afterProfile || !trigger || (trigger === 'toggle' && Boolean(config.show_after_toggle))
      );
    }
    // A date means that the second offer was taken up too.
    return afterProfile && Boolean(retargetDate(this)) && Number.isNaN(Date.parse(sent));
  },
  setWinkHello(this: Member): void {
    setAsyncStorageItem('winkHello', retargetDate(this) ?? 'true');
  },

  /** A special match theme is on unless the member, where allowed, has switched it off. */
  async showThemeSwitch(this: Member) {
    const memory = memoryOf(this);
    if (!memory.theme) {
      const type = this.matchTheme;
      const special = type && type !== 'default';
      const choice = special ? await storage.get(type).catch(() => null) : null;
      const mayChoose = Boolean(special && this.enableMatchThemeToggle);
      const isOff = mayChoose && choice !== null && choice !== 'true';
      memory.theme = {
        type,
        showThemeSwitch: mayChoose,
        showSpecialTheme: Boolean(special) && !isOff,
      };
    }
    return memory.theme;
  },
  setThemeSwitch(this: Member, on: boolean): void {
    const { theme } = memoryOf(this);
    if (theme) theme.showSpecialTheme = on;
    if (this.matchTheme) setAsyncStorageItem(this.matchTheme, String(on));
  },
};
