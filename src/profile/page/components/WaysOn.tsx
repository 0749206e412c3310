/*
 * Offers two ways on from a profile: choosing a present in the clan's chat and joining the
 * member's live room. Each button checks its own condition and draws nothing when it does not
 * hold, so the head can place both without asking. Ripple is the moving decoration on both sides
 * of the room button.
 */
import { Image, StyleSheet, View } from 'react-native';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { joinAngelRadio } from '@/live/openLiveRoom';
import { leftToRight } from '@/platform/direction';
import { Loop } from '@/platform/loop';
import { Button } from '@/ui/Button';
import { ImageAssets } from '@/ui/images';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { offersRoom } from '../state/barOf';
import { useShown } from '../state/ShownProfile';

/**
 * The wait between closing the profile and opening the gift panel.
 */
const CLOSING_MS = 300;

/** For profiles opened from a clan's chat, which then lets the member choose a present. */
export function GivePresent() {
  const { member, navigator, showGroupGiftPanel } = useShown();
  // The opener's callback is what turns the button on, and nobody gives a present to themselves.
  if (!showGroupGiftPanel || equalMe(member)) return null;
  return (
    <Button
      icon="icon_gift"
      text={Strings.chatroomViewClanSendGiftAction}
      onPress={() => {
        // The profile closes first, because the panel belongs to the screen below it. The timer is
        // not cleared when this button unmounts: it has to outlive the profile to open the panel.
        navigator.close();
        setTimeout(() => showGroupGiftPanel(member), CLOSING_MS);
      }}
      style={styles.present}
      textStyle={styles.ink}
    />
  );
}

/** Leads to their live room. */
export function JoinRoom() {
  const { member, viewFrom, navigator } = useShown();
  if (!offersRoom(member, viewFrom)) return null;
  // The first ripple is mirrored and the last is not, so the pair fits around the button only
  // while the row keeps its direction.
  return (
    <View style={[leftToRight, styles.room]}>
      <Ripple isMirrored />
      <LinearGradientButton
        text={Strings.profileView_comeToMyRoom}
        action={() => joinAngelRadio(member, navigator)}
        backgroundStyle={styles.join}
      />
      <Ripple />
    </View>
  );
}

/**
 * The flip is on the outer view, so it turns the movement as well as the picture: a shift from -4
 * to 4 is seen as one from 4 to -4.
 */
const Ripple = ({ isMirrored = false }: { isMirrored?: boolean }) => (
  <View aria-hidden style={isMirrored && styles.mirrored}>
    <Loop
      from={{ translateX: -4, opacity: 0.2 }}
      to={{ translateX: 4, opacity: 1 }}
      ms={500}
      swings
    >
      <Image source={ImageAssets.img_live_ripple_right} />
    </Loop>
  </View>
);

const { space, radius, olNight } = getTheme();
const styles = StyleSheet.create({
  present: { marginHorizontal: space.l, backgroundColor: 'white' },
  ink: { color: olNight },
  room: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
  },
  join: { flex: 1, height: 48, borderRadius: radius.round },
  mirrored: { transform: [{ scaleX: -1 }] },
});
