/*
 * Shows cards for events in a live room: a streamer's level, a vote, a new VIP badge level and a
 * new guardian knight. Each method hands openDialog a messageLayout function that draws the card.
 * The badge and knight cards turn off the standard button and come in by comingUp, so they bring
 * their own way out: a close icon in one, a countdown in the other. The vote card leaves closing
 * to its form, which receives the dialog's answer function.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme, hh, isIphoneX, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { VLevelName } from '../../badges/vipLevels';
import { type Faced, faceOf } from '../../faceOf';
import { ImageAssets, pictureNamed } from '../../images';
import { Tappable } from '../../Tappable';
import { textStyles } from '../../textStyles';
import { Entering, type Entrance } from '../Entrance';
import { Content, Words } from './Content';
import { DialogName } from './DialogName';
import { LevelPrivileges } from './LevelPrivileges';
import { openDialog } from './openDialog';
import { VoteForm, type VoteFormProps } from './VoteForm';

/**
 * desc1 and desc2 are templates that may hold ${catnip}, ${nextLevelName} and ${diff}; fill in
 * liveStreamerRankDialog puts the values in. All fields are optional, and the two numbers count as
 * 0 when absent.
 */
interface StreamerLevel {
  image?: string;
  levelName?: string;
  desc1?: string;
  desc2?: string;
  /** The streamer's points. */
  catnip?: number;
  nextLevelName?: string;
  /** The points at which the next level starts. */
  nextThresholds?: number;
}

/** A card that rises from the lower edge. */
const comingUp = (duration: number, delay: number): Entrance => ({
  animate: { translateY: hh - 440, opacity: 0 },
  duration,
  delay,
});

/** Levels, votes and honours in a live room. */
export const liveCards = {
  liveStreamerRankDialog(navigator: Navigator, card: StreamerLevel) {
    const { image, levelName, desc1, desc2, catnip = 0, nextLevelName = '' } = card;
    // With nextThresholds 500 and catnip 320, 180 points are missing and desc2 is shown. Once the
    // points reach the threshold, or when there is none, the result is 0 or less and desc2 is left
    // out.
    const missing = (card.nextThresholds ?? 0) - catnip;
    const values = Object.entries({ catnip, nextLevelName, diff: missing });
    // The replacement is a function so that a $ in a level name is inserted literally; a plain
    // string would treat sequences such as $& as patterns. The search text is a string, so only
    // the first occurrence of each placeholder is filled. With catnip 320, "${catnip} points"
    // becomes "320 points".
    const fill = (text = '') =>
      values.reduce((done, [name, value]) => done.replace(`\${${name}}`, () => `${value}`), text);
    return openDialog(navigator, {
      name: DialogName.TopPicksNoLikeTitle,
      messageLayout: () => (
        <Content style={styles.untitled}>
          <Image source={{ uri: image }} style={styles.level} />
          <Text style={[textStyles.large, styles.centred]}>{levelName}</Text>
          <Words style={textStyles.small}>{fill(desc1)}</Words>
          {desc2 && missing > 0 && <Words style={textStyles.small}>{fill(desc2)}</Words>}
        </Content>
      ),
      actions: [{ text: Strings.likeTabs_close }],
    });
  },

  // The title joins vote.title and options.tickets without a space: "Song " and 3 give "Song 3". A
  // missing part adds nothing.
  liveVoteDialog: (
    navigator: Navigator,
    vote: VoteFormProps['vote'] & { title?: string },
    options: VoteFormProps['options'] = {},
  ) =>
    openDialog(navigator, {
      name: DialogName.TopPicksNoLikeTitle,
      title: `${vote.title ?? ''}${options.tickets ?? ''}`,
      messageLayout: ({ answer }) => <VoteForm vote={vote} options={options} close={answer} />,
      noButton: true,
    }),

  showVipBadgeLevelUpgradeDialog(
    navigator: Navigator,
    { vipBadgeLevel }: { vipBadgeLevel: number },
  ) {
    // Levels count from 1 and the names from 0: level 3 reads VLevelName[2], while the picture
    // below uses the unshifted number, img_vip_level_3. A level without a name leaves its place in
    // the title empty.
    const name = VLevelName[vipBadgeLevel - 1] ?? '';
    return openDialog(navigator, {
      name: DialogName.VipBadgeLevelUpgradeDialog,
      backdropColor: 'transparent',
      entrance: comingUp(250, 1000),
      entranceBackground: () => (
        <Entering entrance={{ animate: { opacity: 0 }, duration: 500 }} style={styles.light}>
          <Image source={ImageAssets.img_light} style={styles.lightPicture} />
        </Entering>
      ),
      cardStyle: { backgroundColor: 'black' },
      borderColors: ['#A78C56', '#FFE190', 'transparent'],
      noButton: true,
      // The close icon stands in for the standard button, which noButton turns off, and calls
      // answer without a follow-up action. The arrow function keeps the press event from reaching
      // answer as an argument.
      messageLayout: ({ answer }) => (
        <Content style={styles.honour}>
          <View style={styles.medal}>
            <Image source={ImageAssets.img_levelup_royal_banner_deco} style={styles.medalPart} />
            <Image
              source={pictureNamed(`img_vip_level_${vipBadgeLevel}`)}
              style={styles.medalPart}
            />
          </View>
          <Tappable
            aria-label={Strings.likeTabs_close}
            onPress={() => answer()}
            style={styles.close}
          >
            <Image source={ImageAssets.icon_close} style={styles.closePicture} />
          </Tappable>
          <Text role="heading" style={[textStyles.title, styles.honourTitle]}>
            {Strings.formatString(Strings.vipBadgeLevelUpgradeDialogTitle, name)}
          </Text>
          <Image source={ImageAssets.img_deco_royal_levelup} />
          <Words style={styles.honourText}>{Strings.vipBadgeLevelUpgradeDialogDesc}</Words>
          <LevelPrivileges level={vipBadgeLevel} />
        </Content>
      ),
    });
  },

  /** Closes by itself. */
  showUpdateNewGuardianKnightDialog: (
    navigator: Navigator,
    knight: Faced & { name?: string },
    previousName?: string,
  ) =>
    openDialog(navigator, {
      name: DialogName.UpdateNewGuardianKnightDialog,
      backdropColor: 'transparent',
      entrance: comingUp(200, 300),
      cardStyle: { backgroundColor: 'transparent' },
      noButton: true,
      dismissCountDown: 2,
      // The name and the sentence share one Text, so they wrap as a single paragraph. JSX drops
      // the line break between them, so any space has to come from the string. An empty
      // previousName counts as none and selects the sentence that names no predecessor.
      messageLayout: () => (
        <Content>
          <View style={styles.knight}>
            <Image source={faceOf(knight)} style={styles.knightPicture} />
            <Image source={ImageAssets.img_profile_frame_knight} style={styles.knightFrame} />
          </View>
          <View style={styles.knightBox}>
            <Text style={styles.knightText}>
              <Text style={styles.knightName}>{knight.name}</Text>
              {previousName
                ? Strings.formatString(Strings.guardian_knight_success_dialog_title, previousName)
                : Strings.new_guardian_knight_success_dialog_title}
            </Text>
          </View>
        </Content>
      ),
    }),
};

const GOLD = 'rgb(167, 140, 86)';
const KNIGHT_GOLD = '#B77B00';
/**
 * Read once when the module loads, as is ww in the styles, so the sizes below do not follow a
 * later change.
 */
const { space, radius, touch, type } = getTheme();
const styles = StyleSheet.create({
  untitled: { paddingTop: space.xl },
  centred: { textAlign: 'center' },
  level: { width: 240, height: 240, borderRadius: radius.l },

  light: {
    position: 'absolute',
    bottom: isIphoneX() ? 36 : 0,
    start: 0,
    zIndex: -1,
    pointerEvents: 'none',
  },
  lightPicture: { width: ww, height: (ww * 277) / 290 },
  honour: { paddingTop: 112, paddingBottom: space.s },
  // Half of the medal is above the card.
  medal: { position: 'absolute', top: -104, start: 56, width: 208, height: 208 },
  medalPart: { position: 'absolute', width: 208, height: 208 },
  close: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
  closePicture: { width: 12, height: 12, tintColor: GOLD },
  honourTitle: { textAlign: 'center', color: 'rgb(255, 195, 138)' },
  honourText: { color: 'rgb(210, 151, 96)' },

  knight: { width: 204, height: 204, alignItems: 'center', justifyContent: 'center' },
  knightPicture: { width: 132, height: 132, borderRadius: radius.round },
  knightFrame: { position: 'absolute', width: 204, height: 204 },
  knightBox: {
    maxWidth: ww * 0.8,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderWidth: 2,
    borderColor: KNIGHT_GOLD,
    borderRadius: radius.s,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  knightText: { textAlign: 'center', color: 'white', fontSize: type.small, lineHeight: 20 },
  knightName: { color: KNIGHT_GOLD, fontWeight: '900' },
});
