/*
 * Lists the kinds of decorations in two groups under a sample message in the member's saved look.
 * The owned and chosen records come from useOwnDecorations and feed both the sample and the rows,
 * so a choice saved elsewhere shows here by itself. A press on a row opens the setting screen for
 * its kind. Only the sticker is also kept in state here, because the choices hold its id but not
 * its words.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Constants } from '@/core/Constants';
import type { Sticker } from '@/core/config/stickers';
import { wornDecorations } from '@/core/decorations/wornDecorations';
import { showModalDetect } from '@/core/navigation';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { storage } from '@/platform/storage';
import { Group } from '@/ui/Group';
import { SceneContainer } from '@/ui/SceneContainer';
import { KindRow } from '../components/KindRow';
import { OwnMessage } from '../components/OwnMessage';
import { isWorn, offersOf } from '../state/choosing';
import { audienceKinds, type Kind, kindTitles, streamerKinds } from '../state/kinds';
import { useOwnDecorations } from '../state/useOwnDecorations';

/** All that the member can dress themselves and their live room with. */
export default function UserDecorate({
  navigator,
  viewFrom,
  setSelectedSticker,
}: ScreenProps<'views.UserDecorate'>) {
  useScreenTracking('UserDecorate');
  const { owned, chosen } = useOwnDecorations();
  const [sticker, setSticker] = useState<Sticker>({});
  // Starts from the words of the last saved sticker. Without any, or when storage fails, the
  // sticker stays empty.
  useEffect(() => {
    storage.get(Constants.LIVE_ROOM_STICKER_TEXT).then(
      (hostText) => hostText && setSticker({ hostText }),
      () => {},
    );
  }, []);
  // Over a live room the screen gets a close button, at the left on iOS and at the right
  // elsewhere.
  useEffect(() => {
    if (viewFrom !== 'live') return;
    const close = {
      id: 'close',
      component: 'button.CloseButton',
      passProps: { back: navigator.close },
    } as const;
    navigator.setButtons(isIOS ? { leftButtons: [close] } : { rightButtons: [close] });
  }, [navigator, viewFrom]);

  // Each kind passes setSelectedSticker on, but the sticker in state goes only to
  // streamer_sticker. What is saved there comes back through setSticker, so opening the screen
  // again starts from it.
  const open = (type: Kind) =>
    showModalDetect(navigator, {
      screen: 'views.UserDecorateSetting',
      title: kindTitles[type],
      backButtonHidden: true,
      passProps: {
        type,
        viewFrom,
        updateSettingViewSelectedSticker: setSelectedSticker,
        ...(type === 'streamer_sticker' && {
          selectedSticker: sticker,
          updateSelectSticker: setSticker,
        }),
      },
    });
  // More than one offer can be worn in the badge kinds, hence a list.
  const row = (kind: Kind) => (
    <KindRow
      key={kind}
      kind={kind}
      worn={offersOf(kind, owned).filter((offer) => isWorn(kind, offer, chosen))}
      onPress={() => open(kind)}
    />
  );
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.own}>
          <OwnMessage look={wornDecorations(owned, chosen)} />
        </View>
        <Group title={Strings.userDecorate_audience}>{audienceKinds.map(row)}</Group>
        <Group title={Strings.userDecorate_streamer}>{streamerKinds.map(row)}</Group>
      </ScrollView>
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.l, paddingBottom: space.xxl },
  own: { alignItems: 'center' },
});
