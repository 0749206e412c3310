import { getLineVipURL } from '@/core/config/offers';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { openUrl } from '@/platform/links';
import type { Navigator } from '@/platform/navigator/types';
import { isWebAddress } from '@/platform/webPage/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { Marquee } from '@/ui/marquee/Marquee';

interface BroadcastBannerProps {
  /** May begin with a title in square brackets. */
  publish: string;
  /** "reward" or an address. */
  action?: string | false;
  navigator: Navigator;
}

/** The title is in square brackets, the rest is the message. */
export function readAnnouncement(text: string): [title: string, message: string] {
  const [bracketed = '', title = ''] = /\[(.*?)\]/s.exec(text) ?? [];
  return [title, text.replace(bracketed, '')];
}

/** An announcement of the service above a list. A press shows the full text, with a link if there is one. */
export function BroadcastBanner({ publish, action, navigator }: BroadcastBannerProps) {
  function learnMore() {
    const page = action === 'reward' ? getLineVipURL() : undefined;
    if (page) quietly(() => openUrl(page));
    else if (action && isWebAddress(action))
      navigator.push({ screen: 'views.BrowserView', passProps: { url: action } });
  }
  async function open() {
    const [title, message] = readAnnouncement(publish);
    const more = [{ text: Strings.cancel }, { text: Strings.learnMore, onPress: learnMore }];
    (await catalog()).alert(title, message, action ? more : { text: Strings.ok }, navigator);
  }
  return <Marquee text={publish} colour={getTheme().surface.high} onPress={() => void open()} />;
}
