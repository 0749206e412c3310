import { ScrollView } from 'react-native';
import { settings } from '@/core/settings';
import type { Navigator } from '@/platform/navigator/types';
import type { BrowserProps } from '@/ui/browser/BrowserView';
import { GalleryButton } from './GalleryButton';

const page = `${settings.EVENT_PAGE_DOMAIN}/event/summer`;

/** The in-app browser: with a page of the service, with strangers, and with what its openers add. */
const pages: Record<string, BrowserProps> = {
  'Event page': { url: page, showEventSchedule: true },
  // The same machine under its other name: another host to the app.
  'Page of a stranger': {
    url: page.includes('localhost')
      ? page.replace('localhost', '127.0.0.1')
      : page.replace('127.0.0.1', 'localhost'),
  },
  'Bottom button': {
    url: page,
    bottomButton: { show: true, text: 'Close', onPress: (browser) => browser() },
  },
  'Not a web page': { url: 'javascript:alert(1)' },
};

export default function Browser({ navigator }: { navigator: Navigator }) {
  return (
    <ScrollView>
      {Object.entries(pages).map(([title, passProps]) => (
        <GalleryButton
          key={title}
          text={title}
          onPress={() =>
            navigator.push({
              screen: 'views.BrowserView',
              title,
              passProps: { title, ...passProps },
            })
          }
        />
      ))}
    </ScrollView>
  );
}
