/*
 * Draws a row of round shortcuts, each opening a screen about the member's levels, decorations or
 * records. The member's data decides whether the row appears, how many shortcuts it has and
 * whether a level shows its badge or a placeholder. `Shortcut` gives them one shape, while the row
 * passes in the picture and the press.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { GLevelBadge } from '@/ui/badges/GLevelBadge';
import { LevelBadgeImage } from '@/ui/badges/LevelBadgeImage';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useOwnPage } from '../state/OwnPage';

/** The member's levels and earnings from live rooms and calls. */
export function LevelShortcuts({ me }: { me: User }) {
  const { navigator } = useOwnPage();
  // Either premium chat or the live tab is enough for the row; it is left out only when both are
  // missing. The hook above has to stay before this return, since hooks must run in the same order
  // at each render.
  if (!me.premiumChatConfig?.enabled && !UserTabs.isOLLiveTabExist()) return null;
  // Without level info both values are undefined. A missing level and level 0 look the same below:
  // a faded microphone instead of the badge.
  const { streamerLevel, isContracted } = me.streamerLevelInfo ?? {};
  // Shared by the three level screens, which need the navigation bar. The other two shortcuts
  // don't ask for it here.
  const barShown = { navigatorStyle: { navBarHidden: false } };
  // Holds three shortcuts, or five when `enableVLevel` is set. A missing `gLevel` is shown as 0, a
  // missing VIP level as faded crowns.
  return (
    <View style={styles.row}>
      <Shortcut
        text={Strings.starPersonalView_streamerLevel}
        onPress={() =>
          navigator.push({
            screen: 'views.StreamerLevelView',
            title: Strings.starPersonalView_myLevel,
            ...barShown,
          })
        }
      >
        {streamerLevel ? (
          <LevelBadgeImage
            size="xLarge"
            streamerLevel={streamerLevel}
            isContracted={isContracted}
          />
        ) : (
          <Icon name="icon_mic" size={28} style={styles.noLevel} />
        )}
      </Shortcut>
      {me.enableVLevel && (
        <>
          <Shortcut
            text={Strings.starPersonalView_userLevel}
            onPress={() =>
              navigator.push({
                screen: 'views.GLevelView',
                title: Strings.starPersonalView_myLevel,
                ...barShown,
              })
            }
          >
            {me.gLevel ? (
              <GLevelBadge size="xlarge" gLevel={me.gLevel} />
            ) : (
              <Text style={textStyles.large}>0</Text>
            )}
          </Shortcut>
          <Shortcut
            text={Strings.starPersonalView_vipLevel}
            onPress={() =>
              navigator.push({
                screen: 'views.VipBadgeLevelView',
                title: Strings.starPersonalView_vipLevel,
                ...barShown,
              })
            }
          >
            {me.vipBadgeLevel ? (
              <LevelBadgeImage size="xLarge" vipBadgeLevel={me.vipBadgeLevel} />
            ) : (
              <Image source={ImageAssets.icon_crowns} style={[styles.picture, styles.noLevel]} />
            )}
          </Shortcut>
        </>
      )}
      <Shortcut
        text={Strings.userDecorate_myDecoration}
        onPress={() =>
          navigator.push({
            screen: 'views.UserDecorate',
            title: Strings.userDecorate_myDecoration,
          })
        }
      >
        <Image source={ImageAssets.icon_clothes} style={styles.picture} />
      </Shortcut>
      <Shortcut
        text={Strings.angelReportsSummaryView_myRecord}
        onPress={() =>
          navigator.push({
            screen: 'views.AngelReportsSummaryView',
            title: Strings.angelReportsSummaryView_myRecord,
            passProps: { viewFrom: 'me' },
            navigatorStyle: { navBarNoBorder: true },
          })
        }
      >
        <Icon name="icon_history" size={28} />
      </Shortcut>
    </View>
  );
}

/**
 * The picture comes as `children`, so a badge, an icon or a text fits into the same circle.
 */
interface ShortcutProps {
  text: string;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The text may take two lines and is cut after that, so a long translation can't stretch the row
 * further.
 */
const Shortcut = ({ text, onPress, children }: ShortcutProps) => (
  <Tappable onPress={onPress} style={styles.shortcut}>
    <View style={styles.circle}>{children}</View>
    <View style={styles.name}>
      <Text numberOfLines={2} style={[textStyles.caption, styles.text]}>
        {text}
      </Text>
    </View>
  </Tappable>
);

const { surface, space, radius } = getTheme();
/**
 * Each shortcut takes an equal share of the width, up to 80, and the row centres what is left
 * over. The circle follows the share up to 64: a share of 80 gives a circle of 64, a share of 60
 * one of 60. `aspectRatio` keeps the height equal to the width, so it stays round.
 */
const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.s,
    marginTop: space.l,
  },
  shortcut: { flex: 1, maxWidth: 80, alignItems: 'center', gap: space.s },
  circle: {
    width: '100%',
    maxWidth: 64,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.raised,
  },
  picture: { width: 28, height: 28 },
  noLevel: { opacity: 0.6 },
  // A long word may use the gaps, but not touch the next one.
  name: { alignSelf: 'stretch', marginHorizontal: -2 },
  text: { textAlign: 'center' },
});
