import { useEffect, useEffectEvent, useState } from 'react';
import { StatusBar } from 'react-native';
import { getAttachedUserInfoUrl } from '@/core/eventPages';
import { dismissModalDetect } from '@/core/navigation';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useEvent } from '@/core/useEvent';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import { openUrl } from '@/platform/links';
import type { ScreenProps } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { isWebAddress } from '@/platform/webPage/types';
import { visitMember } from '@/ui/members/visitMember';
import { EmptyState } from '../EmptyState';
import { SceneContainer } from '../SceneContainer';
import { useTell } from '../useTell';
import { type BottomButton, BrowserBottomButton } from './BrowserBottomButton';
import { browserBar } from './browserBar';
import { mayAsk } from './mayAsk';
import { PageFrame } from './PageFrame';
import { type PageMessage, readPageMessage } from './pageMessages';
import { enterSchoolMatch, petitionForSchool } from './schoolMatch';
import { shareCampaign } from './shareCampaign';
import { submitSurvey } from './submitSurvey';

declare module '@/core/EventBus' {
  interface Events {
    /** The phone's own sound is being captured. */
    AgoraStartScreenCapture: undefined;
    /** The phone's sound was asked for while it comes out of the built-in speaker. */
    PhoneSoundWouldEcho: undefined;
  }
}

export interface BrowserProps {
  url: string;
  title?: string;
  /** `survey` is the app's own survey, which may be skipped. */
  type?: string;
  showEventSchedule?: unknown;
  /** The page explains how the phone's sound gets into a live room; the browser closes once it does. */
  replayKitIntroView?: boolean;
  /** False: the page has nothing to say to the app. */
  webMessage?: boolean;
  bottomButton?: BottomButton;
  urlOnLoaded?: () => void;
  onFinish?: () => void;
}

const HEADPHONE_MS = 3000;

/** Shows a page of the web, and does what the service's own pages ask for. */
export default function BrowserView(props: ScreenProps<'views.BrowserView'>) {
  const { type, webMessage = true, bottomButton, urlOnLoaded, onFinish, navigator } = props;
  useScreenTracking('BrowserView', props);
  // What was asked for at the opening stays.
  const [{ url, title = '' }] = useState(props);
  const [offer, setOffer] = useState(bottomButton);
  const { tell, hint } = useTell();
  const bar = browserBar(url, navigator);
  const isSurvey = type === 'survey';
  const close = () => dismissModalDetect(navigator);

  function skipSurvey() {
    session.user?.setSurveySkipFlag();
    close();
  }

  function answer(message: PageMessage) {
    switch (message.type) {
      case 'survey':
        return submitSurvey(message.form, navigator);
      case 'schoolPetition':
        return petitionForSchool(navigator);
      case 'schoolMatch':
        return enterSchoolMatch(message.school, navigator);
      case 'eventAction':
        if (message.action !== 'event_share_link' || !message.url) return;
        return shareCampaign(message.url, navigator, () =>
          tell(Strings.copyLinkHint, 'icon_check'),
        );
      case 'eventSchedule':
        return bar.offerEventSchedule();
      case 'liveCampaign':
        return visitMember(message.id, navigator);
    }
  }
  function hear(text: string, origin: string) {
    for (const message of readPageMessage(text))
      if (mayAsk(origin, message)) quietly(() => answer(message));
  }

  /** Only links that come back into this app leave the browser: a page may not start other programs. */
  function followOtherLink(link: string) {
    if (link.startsWith('orlem://')) quietly(() => openUrl(link));
  }

  const open = useEffectEvent(() => {
    if (title) navigator.setTitle(title);
    if (isSurvey && isIOS) bar.offerSkip(skipSurvey);
    if (props.showEventSchedule) bar.offerEventSchedule();
    if (!isWebAddress(url)) followOtherLink(url);
    if (props.replayKitIntroView) bar.offerCancel();
  });
  useEvent('AgoraStartScreenCapture', () => {
    if (props.replayKitIntroView) close();
  });
  useEvent('PhoneSoundWouldEcho', () => {
    if (props.replayKitIntroView)
      tell(Strings.angelRadioView_replayKitHint, 'icon_report', HEADPHONE_MS);
  });
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'didDisappear') StatusBar.setHidden(false, 'fade');
    if (type === 'backPress' && isSurvey) skipSurvey();
  });
  const finish = useEffectEvent(() => onFinish?.());
  useEffect(() => {
    open();
    return () => finish();
  }, []);

  if (!isWebAddress(url))
    return <EmptyState picture="img_dialog_wait_too_long_sad" title={Strings.cantConnect} />;
  return (
    <SceneContainer>
      <PageFrame
        url={getAttachedUserInfoUrl(url)}
        title={title}
        onLoaded={urlOnLoaded}
        onMessage={webMessage ? hear : undefined}
        onOtherLink={followOtherLink}
      />
      {offer?.show && (
        <BrowserBottomButton
          button={offer}
          navigator={navigator}
          onPressed={() => {
            if (bottomButton?.dismissAfterPress !== false) setOffer(undefined);
          }}
        />
      )}
      {hint}
    </SceneContainer>
  );
}
