/*
 * Offers a search on the topic set in the user's matchIntentConfig, and draws nothing while that
 * is disabled. A press is reported first, then passes up to two gates: the plan, and the topic's
 * page. The search starts at once without a page, or from the page's bottom button.
 */
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Pill } from './Pill';

interface TopicPillProps {
  navigator: Navigator;
  start: (type?: string) => void;
  onPress?: () => void;
  /** Also when the topic is kept for members with the match plan. */
  isForEverybody?: boolean;
}

/** Seeks a partner to discuss the service's topic, after showing its page, if any. */
export function TopicPill({ navigator, start, onPress, isForEverybody }: TopicPillProps) {
  const { matchIntentConfig: topic, membership } = useUser() ?? {};
  if (!topic?.enabled) return null;
  const { premium_only, cta_link, cta = '', intent_type } = topic;

  function open() {
    onPress?.();
    // Returning here keeps a member without the plan from reaching either the page or start.
    if (premium_only && !isForEverybody && !membership?.is_match_premium) {
      void new PurchaseController(navigator).showIntro('match_premium');
      return;
    }
    if (!cta_link) {
      start(intent_type);
      return;
    }
    const bottomButton = {
      show: true,
      text: Strings.startChat,
      onPress(browser: { pop: () => void }) {
        // The page closes before the search starts, so it doesn't stay on top of what start opens.
        browser.pop();
        start(intent_type);
      },
    };
    const passProps = { title: cta, url: cta_link, type: cta_link, bottomButton };
    navigator.push({ screen: 'views.BrowserView', title: cta, passProps });
  }
  return <Pill icon="icon_message" text={cta} onPress={open} />;
}
