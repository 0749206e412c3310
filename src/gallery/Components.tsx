/*
 * Shows shared parts of the app on one scrolling page, with fixed sample data. Four pieces of
 * state make some of them react: the chosen gradient button, a birthday, and two flags for the
 * date picker and the hint. The date picker and the hint are placed beside the scrolling part, not
 * inside it, so they do not scroll away with the content. The picture button leaves the page by
 * opening a modal through the navigator.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { Navigator } from '@/platform/navigator/types';
import { ClosableBanner } from '@/star/components/ClosableBanner';
import { AppHint } from '@/ui/AppHint';
import { Button } from '@/ui/Button';
import { CansLabel } from '@/ui/CansLabel';
import { DatePicker } from '@/ui/DatePicker';
import { FaceCard, FaceCardSkeleton } from '@/ui/FaceCard';
import { faceOf } from '@/ui/faceOf';
import { GradientBorderButton } from '@/ui/GradientBorderButton';
import { IconButton } from '@/ui/IconButton';
import { ImageAssets } from '@/ui/images';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { Loading } from '@/ui/Loading';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { PercentProgress } from '@/ui/PercentProgress';
import { Teaser } from '@/ui/Teaser';
import { textStyles } from '@/ui/textStyles';
import { Group } from './Group';

/**
 * Each text is label, React key and stored value at once, so two equal texts would both look
 * chosen.
 */
const choices = ['Somebody to talk to', 'New friends'];

/** The small things that many screens share. */
export default function Components({ navigator }: { navigator: Navigator }) {
  // Holds the text itself, not an index. The button whose text equals it is selected and gets a
  // border 3 wide; the other gets 0.
  const [choice, choose] = useState(choices[0]);
  // Months count from zero in this constructor, so 3 is April and the date is 5 April 2000 in
  // local time. The button that opens the picker shows it as 'Wed Apr 05 2000'.
  const [birthday, setBirthday] = useState(new Date(2000, 3, 5));
  // Opened by the date button and closed by the picker's dismiss. The picker stays mounted and is
  // told through show, unlike the hint, which is mounted only while its flag is true.
  const [isAsking, setAsking] = useState(false);
  // The Hint button toggles this, so a second press takes the hint off the page again. AppHint
  // gets no callback here and cannot change the flag itself.
  const [isHinting, setHinting] = useState(false);
  // The outer View fills the screen and holds the ScrollView, the picker and the hint as siblings.
  // Moving the last two into the ScrollView would make them part of the scrolled content. The face
  // cards come in pairs with the same ratio of 1.2 for cards and skeletons, so that loaded and
  // loading cards can be compared.
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <Group title="Gradient buttons">
          <LinearGradientButton text="Become a member" action={() => {}} />
          <LinearGradientButton
            text="Send"
            icon="icon_gift"
            colors={['#F4845F', '#F0476C']}
            action={() => {}}
          />
          {choices.map((text) => (
            <GradientBorderButton
              key={text}
              label={text}
              selected={text === choice}
              style={styles.choice}
              innerStyle={styles.inner}
              borderWidth={text === choice ? 3 : 0}
              borderColors={['#605BFA', '#9941B8']}
              backgroundColors={['#2A2733', '#1F1D26']}
              onPress={() => choose(text)}
            >
              <Text style={textStyles.strong}>{text}</Text>
            </GradientBorderButton>
          ))}
        </Group>
        <Group title="Cans, settings">
          <View style={styles.line}>
            <CansLabel cans={30} />
            <CansLabel cans={120} size={10} color="#ffdd4d" />
            <SettingsAvatarButton navigator={navigator} />
          </View>
        </Group>
        <Group title="Face cards">
          <View style={styles.cards}>
            <FaceCard
              source={faceOf({ id: 7, gender: false })}
              ratio={1.2}
              action={<IconButton icon="icon_heart" label="Like" />}
            >
              <Text style={textStyles.strong}>Mina, 24</Text>
            </FaceCard>
            <FaceCard source={faceOf({ id: 8, gender: true })} ratio={1.2} blur={10}>
              <Text style={textStyles.strong}>Hidden</Text>
            </FaceCard>
          </View>
          <View style={styles.cards}>
            <FaceCardSkeleton ratio={1.2} />
            <FaceCardSkeleton ratio={1.2} />
          </View>
        </Group>
        <Group title="Banner">
          <ClosableBanner
            uri="/drawn/img_dialog_banner_unlock_star@2x.png"
            label="Stars"
            press={() => {}}
            dismiss={() => {}}
            style={styles.banner}
          />
          <Teaser
            picture={ImageAssets.img_float_cny}
            title="New Year Mission"
            text="Get Gifts"
            onPress={() => {}}
          />
        </Group>
        <Group title="Upload, connecting">
          <View style={styles.stage}>
            <PercentProgress isVisible progress={0.35} />
          </View>
          <View style={styles.stage}>
            <Loading />
          </View>
        </Group>
        <Button tone="quiet" text="Hint" onPress={() => setHinting(!isHinting)} />
        <Button tone="quiet" text={birthday.toDateString()} onPress={() => setAsking(true)} />
        <Button
          tone="quiet"
          text="Picture"
          onPress={() =>
            navigator.showModal({
              screen: 'views.ImageViewer',
              passProps: { previewImageUrl: '/drawn/bg_user_level_lv50@2x.png' },
              navigatorStyle: { navBarHidden: true },
            })
          }
        />
      </ScrollView>
      <DatePicker
        show={isAsking}
        dismiss={() => setAsking(false)}
        value={birthday}
        onChange={setBirthday}
      />
      {isHinting && <AppHint icon="icon_check" title="Done" hintText="The link is copied." />}
    </View>
  );
}

/**
 * Taken once when the module loads; the styles below are fixed from then on.
 */
const { space, radius, surface } = getTheme();
/**
 * The banner's negative margin equals the page's horizontal padding, so the two cancel out and it
 * reaches both edges; change one and the other has to follow. A stage gives the upload and loading
 * displays a box 100 high and clips what goes beyond its rounded corners.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { padding: space.l, gap: space.xl },
  banner: { marginHorizontal: -space.l },
  cards: { flexDirection: 'row', gap: space.m },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  choice: { minHeight: 56, borderRadius: radius.l },
  inner: { justifyContent: 'center', paddingHorizontal: space.l },
  stage: { height: 100, borderRadius: radius.l, overflow: 'hidden', backgroundColor: surface.high },
});
