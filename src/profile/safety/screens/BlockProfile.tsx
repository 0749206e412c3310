/*
 * Shows a member's picture, name and age with empty figures, in two variants that depend on where
 * it was opened. From the block list it adds a header button, which opens a sheet, which starts
 * the unblocking; it can also be locked behind premium. The screen doesn't close itself after the
 * request: it waits for the `UserUnblocked` event. From the list of barred commenters it is only
 * for viewing.
 */
import { useEffect, useEffectEvent } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { sameId } from '@/core/sameId';
import { getTheme, ww } from '@/core/Theme';
import { BlockProfileBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useEvent } from '@/core/useEvent';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { AgeChip } from '@/ui/Chip';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import { faceOf } from '@/ui/faceOf';
import { LateOverlay } from '@/ui/LateOverlay';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { PremiumLockOverlay } from '../../pictures/PremiumLockOverlay';
import { unblockMember } from '../state/unblock';

const BLUR = 50;

/** The reduced profile of a blocked or barred member, with a button to unblock them. */
export default function BlockProfile({
  navigator,
  item: member,
  viewFrom,
}: ScreenProps<'views.BlockProfile'>) {
  const { buttonClickEvent } = useScreenTracking('BlockProfile');
  const { isBusy, once } = useOneAtATime();
  // Decides the variant: header button, premium lock, the kind of face, and closing on the event
  // all depend on it.
  const isBlocked = viewFrom === 'block';
  // Read through the hook so that the screen draws again, without blur and cover, when the user
  // gets premium.
  const me = useUser();
  // All three conditions must hold. A blocked member with `isAngel` is shown clearly even without
  // premium, while a missing user or membership counts as no premium.
  const isLocked = isBlocked && !member.isAngel && !me?.membership?.is_premium;

  // The event may concern another member, so the ids are compared before the screen closes.
  useEvent('UserUnblocked', (id) => sameId(id, member.id) && isBlocked && navigator.close());

  const unblock = () =>
    once(async () => {
      try {
        await unblockMember(member.id ?? '');
        // Comes after the `await`, so only a successful unblocking is reported.
        buttonClickEvent(BlockProfileBtn.Unblock);
      } catch (error) {
        // After a failure the screen stays open and the member can try again from the header
        // button.
        Alerts.failure(error);
      }
    });
  // As an effect event it sees the values of the latest render, yet needn't be a dependency of the
  // effect that sets the button.
  const offer = useEffectEvent(() => {
    buttonClickEvent(BlockProfileBtn.More);
    // The sheet has a single item, so index 0 means unblock and any other result does nothing.
    ActionSheet.show(
      { title: Strings.reportService_title, items: [Strings.blockListView_unblock] },
      (index) => index === 0 && void unblock(),
      navigator,
    );
  });
  // Runs again only for another navigator or variant, so ordinary renders, such as those around a
  // request, don't set the header button anew.
  useEffect(() => {
    if (!isBlocked) return;
    const passProps = { report: () => offer() };
    navigator.setButtons({
      rightButtons: [{ id: 'report', component: 'button.ReportButton', passProps }],
    });
  }, [navigator, isBlocked]);

  // The two figures are a fixed 0, not numbers of this member. The premium cover comes after the
  // scroll view so that it lies on top, and the busy overlay comes last, above both.
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.frame}>
          <Image
            source={faceOf(member, isBlocked ? 'stranger' : 'profile', 'large')}
            blurRadius={isLocked ? BLUR : 0}
            style={styles.picture}
          />
        </View>
        <View style={styles.name}>
          <Text numberOfLines={1} style={[textStyles.large, styles.shrinking]}>
            {member.name}
          </Text>
          <AgeChip user={member} />
        </View>
        <View style={styles.figures}>
          {[Strings.callRequests, Strings.views].map((label) => (
            <View key={label} style={styles.figure}>
              <Text style={textStyles.title}>0</Text>
              <Text style={textStyles.caption}>{label}</Text>
            </View>
          ))}
        </View>
        <Text style={[textStyles.small, styles.empty]}>{Strings.profile_empty}</Text>
      </ScrollView>
      {isLocked && <PremiumLockOverlay navigator={navigator} buttonClickEvent={buttonClickEvent} />}
      {isBusy && <LateOverlay />}
    </SceneContainer>
  );
}

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.l, paddingBottom: space.xxl },
  frame: { width: ww, height: ww, overflow: 'hidden', backgroundColor: surface.raised },
  picture: { width: '100%', height: '100%' },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingHorizontal: space.l },
  shrinking: { flexShrink: 1 },
  figures: { flexDirection: 'row', paddingHorizontal: space.l },
  figure: { flex: 1, alignItems: 'center' },
  empty: { padding: space.xl, textAlign: 'center' },
});
