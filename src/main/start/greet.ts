import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { selectedTab } from '@/core/mainScreen/mainTabs';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { politely } from '@/core/mainScreen/politely';
import type { TabId } from '@/core/mainScreen/UserTabs';
import { onAppReturn } from '@/platform/appState';
import { runningTime } from '@/platform/runningTime';
import { gifts, matchOccasions, occasions, tabGifts, tabOccasions, urgent } from '../occasions';
import { askForStars } from '../occasions/rating';

const CALM_MS = 2_000;
/** Questions in the app's own interest come after all news for the member. */
const LAST_MS = 5_000;
/** After one dialog, no other one comes up on the next tab for this long. */
const PAUSE_MS = 60_000;

/** Shows one dialog that is due each time that the member comes to the app, or back from a match. */
export function greet(screen: MainScreen): void {
  const { navigator, openNext, openDelayed } = politely(screen.navigator);
  const host = new MainScreen(navigator);
  screen.keep({ remove: () => host.close() });
  let isGreeting = false;
  let linkFollowedAt = Number.NEGATIVE_INFINITY;
  let lastShown: { readonly at: number; readonly what?: Occasion } = { at: 0 };
  /** Answers whether there is nothing more to tell now. */
  async function showFirstDue(all: readonly Occasion[]): Promise<boolean> {
    const isCalm = runningTime() - lastShown.at >= PAUSE_MS;
    // A gift that was closed without being taken does not come back at once either.
    const isDue = (one: Occasion) => isCalm || (gifts.has(one) && one !== lastShown.what);
    for (const occasion of all.filter(isDue)) {
      if (!screen.isOpen || !isMemberFree()) return true;
      openNext();
      if (!(await occasion(host).catch(() => false))) continue;
      lastShown = { at: runningTime(), what: occasion };
      return true;
    }
    return false;
  }
  const ofTab = (all: typeof tabOccasions) => all[selectedTab() as TabId] ?? [];
  async function showDue(...lists: (() => readonly Occasion[])[]) {
    // Nothing is offered to those who follow a link or a notification.
    const isFollowingLink = runningTime() - linkFollowedAt < PAUSE_MS;
    if (isGreeting || (!isFollowingLink && openDelayed())) return;
    isGreeting = true;
    for (const list of lists)
      if (await showFirstDue(list().filter((one) => !isFollowingLink || urgent.has(one)))) break;
    isGreeting = false;
  }
  const showSoon = (first: readonly Occasion[]) =>
    screen.after(CALM_MS, () =>
      showDue(
        () => first,
        () => ofTab(tabOccasions),
      ),
    );
  /** Opens together with the tab, so that it never slides under a finger. */
  const atOnce = () => void showDue(() => ofTab(tabGifts));
  function startGreeting(all = occasions) {
    lastShown = { at: 0 };
    showSoon(all);
  }

  startGreeting();
  const offerGifts = () => showSoon(occasions.filter((one) => gifts.has(one)));
  screen.listen('MainTabChanged', () => {
    atOnce();
    offerGifts();
  });
  screen.keep(screen.navigator.listen(({ type }) => type === 'didAppear' && atOnce()));
  screen.listen('LinkFollowed', () => {
    linkFollowedAt = runningTime();
  });
  screen.listen('PaywallClosed', offerGifts);
  screen.listen('GoodMatch', () => startGreeting(matchOccasions.GoodMatch));
  screen.listen('EndMatch', () => startGreeting(matchOccasions.EndMatch));
  let dropQuestion = () => {};
  screen.listen('ActivityEnded', (place) => {
    dropQuestion = screen.after(LAST_MS, () => showFirstDue([askForStars(place)]));
  });
  // Some report the partner only when the match is over.
  screen.listen('PartnerReported', () => dropQuestion());
  screen.keep(onAppReturn(startGreeting));
}
