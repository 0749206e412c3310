/*
 * Shows the hourly ranking as a web page inside a screen, with the device language passed in its
 * address. The close button on the left and the back key both end in the same close call of the
 * navigator.
 */
import { useEffect } from 'react';
import { settings } from '@/core/settings';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import { languageTag } from '@/platform/lang';
import type { Navigator } from '@/platform/navigator/types';
import { PageFrame } from '@/ui/browser/PageFrame';
import { SceneContainer } from '@/ui/SceneContainer';

/**
 * Encoding keeps a character such as & in the language tag from ending the locale parameter early.
 */
const pageFor = (locale: string) =>
  `${settings.EVENT_PAGE_DOMAIN}/Web/event/hourly_ranking/?locale=${encodeURIComponent(locale)}`;

export default function LiveHourRankingView({ navigator }: { navigator: Navigator }) {
  useScreenTracking('LiveHourRankingView');
  useEffect(() => {
    const passProps = { back: navigator.close };
    const close = { id: 'close', component: 'button.StarPersonalCloseButton', passProps } as const;
    navigator.setButtons({ leftButtons: [close] });
  }, [navigator]);
  // The opener has disabled the back key.
  useScreenEvent(navigator, ({ type }) => {
    // Other screen events pass through here too, so the type is checked before closing.
    if (type === 'backPress') navigator.close();
  });
  return (
    <SceneContainer>
      <PageFrame url={pageFor(languageTag())} title={Strings.liveComment_hourlyRanking} />
    </SceneContainer>
  );
}
