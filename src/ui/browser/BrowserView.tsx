/*
 * Shows a web page in a frame and acts on what the page asks for. A message goes to `hear`, which
 * reads it into typed requests, checks each against the page's origin with `mayAsk` and passes the
 * permitted ones to `answer`. On mounting, `open` sets the title and the bar's buttons once; on
 * unmounting, `onFinish` runs. An address that is no web address goes to `followOtherLink`, and an
 * empty state takes the frame's place.
 */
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

/**
 * Merges these events into the bus's type, so that their names and payloads are checked. It has no
 * effect at run time.
 */
declare module '@/core/EventBus' {
  interface Events {
    /** The capture of the phone's sound has started. */
    AgoraStartScreenCapture: undefined;
    /** The phone's sound should be captured while it plays through the speaker. */
    PhoneSoundWouldEcho: undefined;
  }
}

export interface BrowserProps {
  url: string;
  title?: string;
  /** `survey` is the app's own survey, which can be skipped. */
  type?: string;
  showEventSchedule?: unknown;
  /** The page explains how to share the phone's sound in a live room; the browser closes when that starts. */
  replayKitIntroView?: boolean;
  /** False ignores the page's messages. */
  webMessage?: boolean;
  bottomButton?: BottomButton;
  /**
   * Runs after each load in the frame, so a member who follows links can cause several calls.
   */
  urlOnLoaded?: () => void;
  onFinish?: () => void;
}

const HEADPHONE_MS = 3000;

/** Shows a web page, and handles requests from the service's own pages. */
export default function BrowserView(props: ScreenProps<'views.BrowserView'>) {
  const { type, webMessage = true, bottomButton, urlOnLoaded, onFinish, navigator } = props;
  useScreenTracking('BrowserView', props);
  // Later changes of the properties are ignored.
  const [{ url, title = '' }] = useState(props);
  // A copy in state, so that a press can remove the button without the opener. Later changes of
  // the property don't bring it back.
  const [offer, setOffer] = useState(bottomButton);
  const { tell, hint } = useTell();
  const bar = browserBar(url, navigator);
  const isSurvey = type === 'survey';
  const close = () => dismissModalDetect(navigator);

  // The bar's button and the back press both come here, so that either records the skip. Without a
  // member it only closes.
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
        // Other actions, and a share without an address, end here without an answer.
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
    // One text can hold several requests, such as a schedule and a campaign. Each is checked and
    // run by itself, so a refused one doesn't hold up the rest.
    for (const message of readPageMessage(text))
      if (mayAsk(origin, message)) quietly(() => answer(message));
  }

  /** Only links into this app are opened: pages must not start other programs. */
  function followOtherLink(link: string) {
    if (link.startsWith('orlem://')) quietly(() => openUrl(link));
  }

  // An effect event sees current values without being a dependency, so the effect below can keep
  // its empty list and run once.
  const open = useEffectEvent(() => {
    if (title) navigator.setTitle(title);
    // On other platforms the survey is skipped with the back press, handled below.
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
    // The status bar belongs to the whole app: if it was hidden while the page was open, it would
    // stay so on the next screen.
    if (type === 'didDisappear') StatusBar.setHidden(false, 'fade');
    if (type === 'backPress' && isSurvey) skipSurvey();
  });
  // Lets the unmount call the latest `onFinish` instead of the one from the first render.
  const finish = useEffectEvent(() => onFinish?.());
  useEffect(() => {
    open();
    return () => finish();
  }, []);

  // Stands below all hooks, because React needs the same hooks in each render. The effect still
  // runs, so a link into the app is opened from here too.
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
            // Compared with false, so that a missing setting removes the button just as true does.
            if (bottomButton?.dismissAfterPress !== false) setOffer(undefined);
          }}
        />
      )}
      {hint}
    </SceneContainer>
  );
}
