import { Constants } from '@/core/Constants';
import { setAsyncStorageItem } from '@/core/keep';
import { storage } from '@/platform/storage';
import { MemberHints } from './MemberHints';

const STAR_UNLOCKED = 'UNLOCK_STAR_MISSION_COMPLETED';

interface ThemeChoice {
  type?: string;
  showThemeSwitch: boolean;
  showSpecialTheme: boolean;
}

/** What the member has switched on or unlocked on this device, whichever account it was. */
export class MemberSwitches extends MemberHints {
  private flyingMode?: boolean;
  private isStarTabUnlocked?: boolean;
  private themeChoice?: ThemeChoice;

  /** The member is matched at a place of their choice, not where the phone is. */
  async isFlyingMode(): Promise<boolean> {
    this.flyingMode ??= await storage.get(Constants.FLYING_MODE).then(
      (value) => value === 'true',
      () => undefined,
    );
    return this.flyingMode ?? false;
  }

  async enableFlyingMode(on: boolean): Promise<boolean> {
    this.flyingMode = on;
    await setAsyncStorageItem(Constants.FLYING_MODE, String(on));
    return on;
  }

  /** The star tab opens after the first match call that lasted. Administrators see it locked at every start. */
  async isStarTabLocked(): Promise<boolean> {
    try {
      if (this.isAdmin) await storage.remove(STAR_UNLOCKED);
      if (!this.enableStarUnlockMission) return false;
      this.isStarTabUnlocked = (await storage.get(STAR_UNLOCKED)) !== null;
    } catch {
      // The value of this run is used.
    }
    return Boolean(this.enableStarUnlockMission) && !this.isStarTabUnlocked;
  }

  setStarUnlockMissionCompletedFlag(): void {
    if (!this.enableStarUnlockMission || this.isStarTabUnlocked) return;
    this.isStarTabUnlocked = true;
    setAsyncStorageItem(STAR_UNLOCKED, 'true');
  }

  /** Unlocked, and the tab is still to be added. */
  isStarMissionCompleted(): boolean {
    return (
      Boolean(this.enableStarUnlockMission) &&
      Boolean(this.isStarTabUnlocked) &&
      !this.tabs?.includes('star')
    );
  }

  /** A special match theme is on unless the member, where allowed, has switched it off. */
  async showThemeSwitch(): Promise<ThemeChoice> {
    this.themeChoice ??= await this.readThemeChoice();
    return this.themeChoice;
  }

  setThemeSwitch(on: boolean): void {
    if (this.themeChoice) this.themeChoice.showSpecialTheme = on;
    if (this.matchTheme) setAsyncStorageItem(this.matchTheme, String(on));
  }

  private async readThemeChoice(): Promise<ThemeChoice> {
    const type = this.matchTheme;
    if (!type || type === 'default') {
      return { type, showThemeSwitch: false, showSpecialTheme: false };
    }
    const choice = await storage.get(type).catch(() => null);
    const mayChoose = Boolean(this.enableMatchThemeToggle);
    const isOff = mayChoose && choice !== null && choice !== 'true';
    return { type, showThemeSwitch: mayChoose, showSpecialTheme: !isOff };
  }
}
