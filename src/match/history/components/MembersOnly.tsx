/*
 * Draws two offers of the membership: a full page that stands in for the list, and a band that
 * lies over its lower end. Both use the same texts, layout and fade, and call the same kind of
 * upgrade callback. The page also reports which part was pressed before it calls upgrade; the band
 * reports nothing itself.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { determinePictureToUse } from '@/core/session/languages';
import { getTheme, ww } from '@/core/Theme';
import { UpgradeMaskBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { Pressable } from '@/platform/pressable';
import { gradientGround } from '@/ui/gradientGround';
import { pictureNamed } from '@/ui/images';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { textStyles } from '@/ui/textStyles';

/** Of the picture, which shows no real members. */
const HEIGHT_RATIO = 1.12;

interface MembersOnlyProps {
  upgrade: () => void;
  buttonClickEvent: (name: string) => void;
}

/** Replaces the list until the member has the match plan. */
export function MembersOnly({ upgrade, buttonClickEvent }: MembersOnlyProps) {
  // Takes the name first and returns the handler, so calling it while drawing reports nothing yet.
  // The event goes out before upgrade, which may lead away from the page.
  const press = (name: string) => () => {
    buttonClickEvent(name);
    upgrade();
  };
  // The whole page reacts to a press, under a different event name than the button. It takes no
  // keyboard focus, so that focus goes to the button and not to the ground around it.
  return (
    <Pressable
      focusable={false}
      onPress={press(UpgradeMaskBtn.ClickBlur)}
      style={[styles.page, styles.night]}
    >
      <Image
        source={pictureNamed(determinePictureToUse('img_match_history_vip'))}
        style={styles.picture}
      />
      <View style={[styles.offer, fade]}>
        <Text style={[textStyles.title, styles.text]}>
          {Strings.matchHistoryView_upgradeVipToFindYourChatmate}
        </Text>
        <LinearGradientButton
          text={Strings.matchHistoryView_findYourChatmate}
          action={press(UpgradeMaskBtn.ClickUpgrade)}
        />
      </View>
    </Pressable>
  );
}

/** Offers the membership over the lower part of the list. */
export const UpgradeBand = ({ upgrade }: { upgrade: () => void }) => (
  <Pressable focusable={false} onPress={upgrade} style={[styles.band, styles.offer, fade]}>
    <Text style={[textStyles.title, styles.text]}>
      {Strings.matchHistoryView_upgradeVipToFindYourChatmate}
    </Text>
    <LinearGradientButton text={Strings.matchHistoryView_findYourChatmate} action={upgrade} />
  </Pressable>
);

/**
 * Clear at the top and solid from 55 percent down, so the picture or list fades out behind the
 * text. Both ends have the same colour and differ in opacity alone.
 */
const fade = gradientGround('linear-gradient(#0A0A0C00, #0A0A0C 55%)');
const { olNight, space } = getTheme();
/**
 * The picture hangs from the top with a height taken from the window's width: 400 wide gives 448
 * high. What doesn't fit is cut off by the page. The offer is at least 240 high with its content
 * at the bottom, where the fade is solid.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', justifyContent: 'flex-end' },
  night: { backgroundColor: olNight },
  picture: { position: 'absolute', top: 0, width: ww, height: ww * HEIGHT_RATIO },
  offer: { justifyContent: 'flex-end', gap: space.l, padding: space.xl, minHeight: 240 },
  band: { position: 'absolute', bottom: 0, start: 0, end: 0 },
  text: { textAlign: 'center' },
});
