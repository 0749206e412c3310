/*
 * Shows the survey's web page and passes its answers to the service. The mount effect marks the
 * survey as done and sets up the title and close button. Messages from the page reach hear, which
 * drops those of a foreign origin and hands each survey form to submitSatisfaction.
 */
import { useEffect, useState } from 'react';
import { parsedAddress } from '@/core/eventPages';
import { dismissModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { PageFrame } from '@/ui/browser/PageFrame';
import { readPageMessage } from '@/ui/browser/pageMessages';
import { Alerts } from '@/ui/dialogs/Alerts';
import { SceneContainer } from '@/ui/SceneContainer';
import { submitSatisfaction } from '../state/submitSatisfaction';

/**
 * An empty link in the member's settings also leads to the common survey.
 */
const pageAddress = () =>
  session.user?.NPSConfig?.link || `${settings.EVENT_PAGE_DOMAIN}/Web/survey/nps_tw`;

/** A survey about the app. It is shown once on each device. */
export default function NPSView({ navigator, webMessage = true }: ScreenProps<'views.NPSView'>) {
  useScreenTracking('NPSView');
  // Kept for the life of the screen, so hear compares origins with the address that the frame was
  // given.
  const [url] = useState(pageAddress);
  const { once } = useOneAtATime();
  useEffect(() => {
    // Set when the survey is shown and not when it is sent, so closing it unanswered counts too.
    session.user?.setNPSSurveyDoneFlag();
    navigator.setTitle(Strings.npsView_title);
    // On an iPhone the page is a modal, which has no back arrow.
    const back = () => dismissModalDetect(navigator);
    const close = { id: 'close', component: 'button.CloseButton', passProps: { back } } as const;
    if (isIOS) navigator.setButtons({ leftButtons: [close] });
  }, [navigator]);

  /** The survey may link to other sites, whose messages must be ignored. */
  function hear(text: string, origin: string) {
    // An address that cannot be parsed gives undefined, which equals no origin, so its messages
    // are dropped as well.
    if (origin !== parsedAddress(url)?.origin) return;
    for (const message of readPageMessage(text))
      if (message.type === 'survey')
        once(() => submitSatisfaction(message.form, navigator)).catch(Alerts.failure);
  }
  return (
    <SceneContainer>
      <PageFrame
        url={url}
        title={Strings.npsView_title}
        onMessage={webMessage ? hear : undefined}
      />
    </SceneContainer>
  );
}
