/*
 * Shows the favours that findFavours returns and takes a row away once its claim has gone through.
 * A press runs through begin, where the shared once guard wraps press and a failure ends in an
 * alert. press decides by type what has to happen before the cans are asked for, and claim then
 * fetches them, hides the row and starts the favour's follow-up. The types claimed on this screen
 * are kept in done, which filters the reply at each render.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { VideoUnit } from '@/core/ads/RewardedAdManager';
import { dismissModalDetect } from '@/core/navigation';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { Alerts } from '@/ui/dialogs/Alerts';
import { EmptyState } from '@/ui/EmptyState';
import { Group } from '@/ui/Group';
import { LateOverlay } from '@/ui/LateOverlay';
import { Loaded } from '@/ui/Loaded';
import { RowSkeleton } from '@/ui/RowSkeleton';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { FavourRow, ROW, VideoRow } from '../components/FavourRow';
import { claimFavour, earnByVideo } from '../state/claims';
import { type Favour, findFavours, inviteFriends } from '../state/favours';

/** Free cans for small favours. */
export default function RewardView({ navigator }: ScreenProps<'views.RewardView'>) {
  useScreenView('RewardView');
  const reply = useReply(findFavours);
  const [done, setDone] = useState<readonly string[]>([]);
  const { isBusy, once } = useOneAtATime();
  useEffect(() => {
    navigator.setTitle(Strings.reward);
    const back = () => dismissModalDetect(navigator);
    const close = {
      id: 'close',
      component: 'button.PartyCloseButton',
      passProps: { back },
    } as const;
    if (isIOS) navigator.setButtons({ leftButtons: [close] });
  }, [navigator]);

  // The updater form adds to the list as it is at that moment. The story screen calls this much
  // later, when the list captured at render may be outdated.
  const finish = (type: string) => setDone((types) => [...types, type]);
  // When claimFavour rejects, the row stays and follow does not run, so the member can press
  // again. follow isn't awaited, so opening another app does not prolong the claim.
  async function claim({ type, follow }: Favour) {
    await claimFavour(type);
    finish(type);
    if (follow) quietly(follow);
  }
  // For 'sh' this only opens the story screen, which makes the claim itself and reports back
  // through done. An 'fb' claim needs a truthy answer from inviteFriends; 'rating', 'fp' and 'li'
  // are claimed straight away.
  async function press(favour: Favour) {
    const { type } = favour;
    if (type === 'sh')
      return navigator.push({
        screen: 'views.ShareStoryView',
        title: Strings.reward,
        passProps: { done: () => finish(type) },
      });
    // The type is also the key under which earnByVideo remembers an unpaid video. If the claim
    // fails after the video, the next press on 'ad' goes straight to claim.
    if (type === 'ad') return earnByVideo(type, VideoUnit.FreeCans, () => claim(favour));
    if (type !== 'fb' || (await inviteFriends())) return claim(favour);
  }
  const begin = (favour: Favour) => void once(() => press(favour)).catch(Alerts.failure);

  return (
    <SceneContainer>
      <Loaded reply={reply} skeleton={<RowSkeleton face={touch} height={ROW} />}>
        {(all) => {
          // With rating, fp and ad in the reply and fp in done, two rows remain. Claiming the last
          // one brings up the empty state. Rows are told apart by type alone, here and in their
          // keys.
          const favours = all.filter(({ type }) => !done.includes(type));
          if (favours.length === 0)
            return <EmptyState picture="img_dialog_cans" title={Strings.rewardEmpty} />;
          return (
            <ScrollView contentContainerStyle={styles.page}>
              <Text style={textStyles.body}>{Strings.rewardTitle}</Text>
              <Group>
                {favours.map((favour, place) => {
                  const Row = favour.type === 'ad' ? VideoRow : FavourRow;
                  return (
                    <View key={favour.type} style={place > 0 && styles.next}>
                      <Row favour={favour} onPress={() => begin(favour)} />
                    </View>
                  );
                })}
              </Group>
            </ScrollView>
          );
        }}
      </Loaded>
      {isBusy && <LateOverlay />}
    </SceneContainer>
  );
}

/**
 * Read once, when the module loads. The component above uses these values only while rendering,
 * which comes after that.
 */
const { space, surface, touch } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.m, padding: space.l },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: surface.line },
});
