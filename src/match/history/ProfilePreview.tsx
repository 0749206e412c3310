/*
 * Shows a partner's blurred picture under a dark veil, with a button that invites the partner. The
 * profile is loaded by user id, while the invitation goes out by match id, so the button works
 * before the picture has come. The invitation hook reports back through callbacks: a sent
 * invitation locks the button and passes the match to the caller, and a read one closes the
 * preview.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApiClient } from '@/api/ApiClient';
import { underWhite } from '@/core/contrast';
import { dismissModalDetect } from '@/core/navigation';
import { quietly } from '@/core/quietly';
import type { Id } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Mate } from '@/models/Mate';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useInvitation } from './state/useInvitation';

export interface ProfilePreviewProps {
  userId: Id;
  mateId: Id;
  invitationSent?: boolean;
  /** Closes the preview; without it, it closes as a screen of its own. */
  dismiss?: () => void;
  /** Receives the match after an invitation. */
  updateRow?: (mate: Mate) => void;
  /**
   * Hears about the start and the end of sending, and once at the beginning with false.
   */
  loading?: (isSending: boolean) => void;
}

/** A partner's profile behind a lock, which an invitation may open. */
export default function ProfilePreview({
  navigator,
  userId,
  mateId,
  invitationSent = false,
  dismiss,
  updateRow,
  loading,
}: ProfilePreviewProps & { navigator: Navigator }) {
  // The prop sets the first state only. After that the flag changes when an invitation made here
  // is sent, and nothing sets it back.
  const [isSent, setSent] = useState(invitationSent);
  const [partner, setPartner] = useState<User>();
  const insets = useSafeAreaInsets();
  // The same function serves the close button and the end of an invitation, so both ways out
  // behave alike inside a list and as a screen of its own.
  const close = dismiss ?? (() => dismissModalDetect(navigator));
  const { invite, sendingId, celebration } = useInvitation({
    navigator,
    onSent(mate) {
      setSent(true);
      updateRow?.(mate);
    },
    onRead: close,
  });
  // The hook names the match being invited. This preview has just one, so an id of whatever value
  // means busy; comparing with undefined lets an id of 0 count too.
  const isSending = sendingId !== undefined;
  // The callback is a dependency: a caller that passes a new function on each render is called
  // after each of them, so a stable one is better.
  useEffect(() => loading?.(isSending), [loading, isSending]);
  // Runs again for another user id. Until the first profile is there, the veil lies over the plain
  // ground of the page.
  useEffect(
    () =>
      quietly(async () =>
        setPartner(
          await ApiClient.sharedInstance().fetchProfessionUser(userId, { view_from: 'match' }),
        ),
      ),
    [userId],
  );

  // Order matters here: the picture and the veil fill the page, and the controls come later so
  // that they are drawn above both. The picture is hidden from screen readers, since it is only a
  // backdrop.
  return (
    <View style={styles.page}>
      {partner && (
        <View aria-hidden style={StyleSheet.absoluteFill}>
          <Image
            source={faceOf(partner, 'stranger', 'large')}
            blurRadius={24}
            style={styles.picture}
          />
        </View>
      )}
      <View style={styles.veil} />
      <View style={{ paddingTop: insets.top }}>
        <IconButton
          icon="icon_close"
          label={Strings.likeTabs_close}
          onPress={close}
          style={styles.close}
        />
      </View>
      <View style={styles.lock}>
        <Icon name="icon_pwd" size={48} />
        <Text style={[textStyles.title, styles.text]}>{Strings.profilePreview_title}</Text>
      </View>
      <Tappable
        aria-busy={isSending}
        aria-disabled={isSent}
        disabled={isSent || isSending}
        onPress={() => invite(mateId)}
        style={[styles.offer, { paddingBottom: insets.bottom }, isSent && styles.sent]}
      >
        {!isSent && (isSending ? <Spinner size={20} /> : <Icon name="icon_heart" size={22} />)}
        <Text style={textStyles.strong}>
          {isSent ? Strings.matchHistoryView_waiting : Strings.profilePreview_cta}
        </Text>
      </Tappable>
      {celebration}
    </View>
  );
}

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: surface.ground },
  picture: { width: '100%', height: '100%' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.6)' },
  close: { margin: space.s },
  lock: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l },
  text: { textAlign: 'center' },
  offer: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    backgroundColor: underWhite(getTheme().heart),
  },
  sent: { opacity: 0.7 },
});
