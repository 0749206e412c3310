/*
 * Puts together the member's own page and provides what its parts share. It builds one `OwnPage`
 * value with the navigator, click tracking, confirmations and `whileBusy`, and hands it down by
 * context, so the parts must stay inside the provider. The page also sets the buttons in the
 * navigation bar, leads to the editor and the privacy screen, and shows the overlay while shared
 * work runs.
 */
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { AuthHelper } from '@/auth/AuthHelper';
import { EventBus } from '@/core/EventBus';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { dismissModalDetect, showModalDetect } from '@/core/navigation';
import { setSafeMode } from '@/core/safeMode';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useFreshUser } from '@/core/useFreshUser';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { PartyFilterView } from '@/match/filter/PartyFilterView';
import { prepareScreen } from '@/platform/navigator/screenCode';
import type { ScreenProps } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { Alerts } from '@/ui/dialogs/Alerts';
import { hasRefusedPicture } from '@/ui/faceOf';
import { Group } from '@/ui/Group';
import { LateOverlay } from '@/ui/LateOverlay';
import { ListRow } from '@/ui/ListRow';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { useTell } from '@/ui/useTell';
import { Account } from '../components/Account';
import { LiveStreamSettingsSection } from '../components/LiveStreamSettingsSection';
import { Overview } from '../components/Overview';
import { OwnPageHeader } from '../components/OwnPageHeader';
import { PremiumIntroBanner } from '../components/PremiumIntroBanner';
import { RefusedPicture } from '../components/RefusedPicture';
import { askToDelete } from '../state/account';
import { type OwnPage, OwnPageContext } from '../state/OwnPage';

/** The member's own page: profile, balances, match filter and settings. */
export default function StarPersonalView({
  navigator,
  unmount,
}: ScreenProps<'views.StarPersonalView'>) {
  const { buttonClickEvent } = useScreenTracking('StarPersonalView');
  const me = useFreshUser();
  const { tell, hint } = useTell();
  const { isBusy, once } = useOneAtATime();
  // Runs once per mount: the editor is prepared ahead of the press that opens it, and the event
  // goes out when the page is unmounted.
  useEffect(() => {
    prepareScreen('views.StarEditView');
    return () => EventBus.emit('ActivityEnded', 'end_profileview_own');
  }, []);

  const hasToUpdatePictures = hasRefusedPicture(me);
  // Does nothing while there is no user, since the editor needs one. The strip about a refused
  // picture and the edit button in the bar both end up here.
  const edit = () =>
    me &&
    showModalDetect(navigator, {
      screen: 'views.StarEditView',
      title: Strings.editProfile,
      passProps: { user: me, type: 'edit', hasToUpdatePictures },
    });
  // The edit button is set when the effect runs, perhaps before the user has arrived. Going
  // through an effect event, its press uses the user and the picture state of the latest render.
  const pressEdit = useEffectEvent(edit);
  useEffect(() => {
    const change = {
      component: 'button.EditButton',
      passProps: { edit: () => pressEdit() },
    } as const;
    // On an iPhone the page is a modal, which has no back arrow.
    const close = {
      component: 'button.StarPersonalCloseButton',
      passProps: { back: () => dismissModalDetect(navigator) },
    } as const;
    // Other platforms get no left button from here.
    navigator.setButtons({
      leftButtons: isIOS ? [{ id: 'close', ...close }] : undefined,
      rightButtons: [{ id: 'edit', ...change }],
    });
  }, [navigator]);

  // The privacy screen receives these actions as functions, bound to this page's navigator.
  const openPrivacy = () =>
    navigator.push({
      screen: 'views.PrivateAndSafe',
      title: Strings.starPersonalView_privateAndSafe,
      passProps: {
        setSafeMode,
        logout: () => void new AuthHelper(navigator).logout(),
        // Only starts the questions about deletion; nothing is deleted at this point.
        deleteAccount: () => askToDelete(navigator),
      },
    });

  const page: OwnPage = {
    navigator,
    buttonClickEvent,
    tell,
    // A failure of the work ends in an alert here, so the parts can pass a function that throws
    // without catching anything themselves. `void` marks that nobody waits for the result.
    whileBusy: (work) => void once(work).catch(Alerts.failure),
  };
  // The strip about a refused picture stands outside the scroll view, so it stays in sight while
  // the page scrolls. The banner needs both the entry setting and the dating feature. Overlay and
  // hint come last, which draws them over the content.
  return (
    <OwnPageContext value={page}>
      <SceneContainer>
        {hasToUpdatePictures && <RefusedPicture edit={edit} />}
        <ScrollView contentContainerStyle={styles.page}>
          <OwnPageHeader />
          {me?.iapEntryConfig?.setting && UserTabs.hasDatingFeature() ? (
            <PremiumIntroBanner />
          ) : null}
          <Overview />
          <PartyFilterView navigator={navigator} unmount={unmount} />
          <Group>
            <ListRow title={Strings.starPersonalView_privateAndSafe} onPress={openPrivacy} />
          </Group>
          <LiveStreamSettingsSection />
          <Account />
          <Text style={[textStyles.caption, styles.copyright]}>{Strings.copyrightHint}</Text>
        </ScrollView>
        {isBusy && <LateOverlay />}
        {hint}
      </SceneContainer>
    </OwnPageContext>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.l, paddingBottom: space.xxl },
  copyright: { textAlign: 'center' },
});
