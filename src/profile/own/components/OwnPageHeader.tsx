/*
 * Draws the top of the member's own page: picture, name, age, id, sign-in account and levels. It
 * reads the current user, draws nothing without one, and takes the navigator, the short
 * confirmations and the blocking of the page from the page's context. Two round buttons flank the
 * picture, one leading to the follow list and the other making a link to share. A press on the
 * picture opens the profile itself.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { AppsFlyerManager } from '@/core/tracking/AppsFlyerManager';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { seasonalBadge } from '@/ui/badges/seasonalBadge';
import { AgeChip } from '@/ui/Chip';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { openProfile } from '@/ui/members/openProfile';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useOwnPage } from '../state/OwnPage';
import { LevelShortcuts } from './LevelShortcuts';
import { RoundButton } from './RoundButton';

/** The account with which the member signs in. */
function accountOf({ googleEmail, appleEmail, email }: User): string | undefined {
  // A Google address comes first, then Apple, then the plain email. An empty address counts as
  // missing and falls through to the next.
  if (googleEmail) return `${googleEmail} (${Strings.starPersonalView_googleSignInDesc})`;
  // For Apple only the description is shown, not the address. With none of the three set the
  // result is undefined, which leaves the line without text.
  return appleEmail ? Strings.starPersonalView_appleSignInDesc : email;
}

/** The member's name and picture, and their levels. */
export function OwnPageHeader() {
  const { navigator, tell, whileBusy } = useOwnPage();
  const me = useUser();
  if (!me) return null;
  const badge = seasonalBadge(me);

  const openFollowed = () =>
    navigator.push({
      screen: 'views.FollowListView',
      title: Strings.followListView_title,
      navigatorStyle: { navBarNoBorder: true },
    });
  // Making the link and loading the dialogs both take time, so the whole sequence runs as one
  // piece of work under `whileBusy`.
  const share = () =>
    whileBusy(async () => {
      const shared = { userId: me.id };
      const link = await AppsFlyerManager.sharedInstance().generateShareLink('streamer', shared);
      // Without a link there is nothing to share, so the work ends here with an alert, before the
      // dialogs are loaded.
      if (!link) return Alerts.alert(Strings.somethingWrong);
      // Handed to the share dialog as a callback, so the confirmation appears through this page's
      // `tell`.
      const copied = () => tell(Strings.copyLinkHint, 'icon_check');
      (await catalog()).shareStreamer(navigator, link, copied);
    });

  return (
    <View style={styles.head}>
      <View style={styles.face}>
        <RoundButton
          icon="icon_contact"
          label={Strings.followListView_title}
          onPress={openFollowed}
        />
        <Tappable
          aria-label={me.name}
          onPress={() => openProfile(me, navigator, { viewFrom: 'me' })}
        >
          <Avatar source={faceOf(me, 'profile', 'large')} size={FACE} />
          {badge && <Image source={badge} aria-hidden style={styles.badge} />}
        </Tappable>
        <RoundButton icon="icon_share" label={Strings.shareTabText} onPress={share} />
      </View>
      <View style={styles.line}>
        <Text role="heading" numberOfLines={1} style={[textStyles.large, styles.name]}>
          {me.name}
        </Text>
        {me.isRealityIdentify && (
          <Tappable
            aria-label={Strings.realIdentifyHint}
            onPress={() => tell(Strings.realIdentifyHint, 'badge_verify')}
            style={styles.verified}
          >
            <Image source={ImageAssets.badge_verify} style={styles.mark} />
          </Tappable>
        )}
      </View>
      <View style={styles.line}>
        <AgeChip user={me} />
        <Text selectable style={textStyles.small}>{`UID: ${me.id}`}</Text>
      </View>
      <Text numberOfLines={1} style={textStyles.small}>
        {accountOf(me)}
      </Text>
      <LevelShortcuts me={me} />
    </View>
  );
}

/**
 * Declared below the component that uses it. This works because the component is first rendered
 * after the module has been evaluated.
 */
const FACE = 110;
const { space, touch } = getTheme();
/**
 * The badge is positioned absolutely, so it takes no room and doesn't push the picture aside. Its
 * negative offsets move it past the top corner, and `start` keeps it on the side where reading
 * begins. In the line with the name, `flexShrink` lets a long name give way, so the verification
 * mark beside it keeps its place.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: space.xs },
  face: { flexDirection: 'row', alignItems: 'center', gap: space.xl, marginBottom: space.s },
  badge: { position: 'absolute', top: -space.l, start: -space.s, width: 56, height: 56 },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flexShrink: 1 },
  // Larger than the icon, without adding space beside the name.
  verified: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    margin: -space.s,
  },
  mark: { width: 24, height: 24 },
});
