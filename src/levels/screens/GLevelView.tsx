/*
 * Shows the member's experience level with a bar to the next one. `GLevelView` fetches the record
 * and hands it through `Loaded` to `Level`, where `getGLevelStyle` picks picture and colours and
 * `gLevelProgress` the share and sentence. The picture lies behind the scrolling page, and the
 * sizes at the end place the face on it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { getTheme, ww } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useReply } from '@/core/useReply';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { GLevelInfo } from '@/models/GLevelInfo';
import { Avatar } from '@/ui/Avatar';
import { getGLevelStyle } from '@/ui/badges/gLevels';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { Loaded } from '@/ui/Loaded';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { LevelBar } from '../components/LevelBar';
import { Section, Way } from '../components/Section';
import { gLevelProgress } from '../state/gLevelProgress';

/** The member's level of experience, and the way to the next one. */
export default function GLevelView() {
  useScreenTracking('GLevelView');
  const reply = useReply(() => ApiClient.sharedInstance().fetchGLevelInfo());
  return (
    <SceneContainer isDark>
      <Loaded reply={reply}>{(info) => <Level info={info} />}</Loaded>
    </SceneContainer>
  );
}

function Level({ info }: { info: GLevelInfo }) {
  // A record without a level counts as level 0, so the chip says LV.0 and the bar runs from LV.0
  // to LV.1.
  const { gLevel = 0 } = info;
  const { background, ground } = getGLevelStyle(gLevel);
  const { share, text } = gLevelProgress(info);
  // The picture comes first and outside the `ScrollView`, so it lies behind the content and stays
  // put while that scrolls. `useUser` is a hook called within the markup; it has to stay out of
  // conditions there, so that it runs on every render.
  return (
    <>
      <Image source={ImageAssets[background]} aria-hidden style={styles.light} />
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.head}>
          <Avatar source={faceOf(useUser(), 'profile', 'large')} size={FACE} ring="white" />
          <LinearGradient
            colors={ground}
            start={{ x: 1, y: 0.5 }}
            end={{ x: 0, y: 0.5 }}
            style={styles.chip}
          >
            <Text style={styles.level}>{`LV.${gLevel}`}</Text>
          </LinearGradient>
        </View>
        <View style={styles.progress}>
          <LevelBar share={share} colors={BLUE} start={`LV.${gLevel}`} end={`LV.${gLevel + 1}`} />
          <Text style={[textStyles.body, styles.centred]}>{text}</Text>
        </View>
        <Section title={Strings.glevelViewTitle}>
          <Way text={Strings.glevelViewDesc2} />
          <Way text={Strings.glevelViewDesc3} />
        </Section>
      </ScrollView>
    </>
  );
}

const { olBlue, space, radius, type } = getTheme();
/** The light is drawn for a width of 375 and begins behind the bar; the face stands 164 below its edge. */
const SCALE = ww / 375;
/**
 * The picture is moved up by this much to begin behind the bar, and the head's padding takes the
 * same amount off again. Both have to change together.
 */
const BAR = 64;
/**
 * Half of it is subtracted in `head`, so that the middle of the face, not its top, meets the mark.
 * At a `ww` of 375 the padding is 164 - 64 - 44 = 56, which puts the middle 100 below the page's
 * top and 164 below the picture's.
 */
const FACE = 88;
/**
 * The same colour twice gives a plain fill, as `LevelBar` takes nothing but a gradient.
 */
const BLUE = [olBlue, olBlue] as const;
const styles = StyleSheet.create({
  page: { gap: space.xl, paddingHorizontal: space.l, paddingBottom: space.xxl },
  light: { position: 'absolute', top: -BAR, start: 0, width: ww, height: 264 * SCALE },
  head: { alignItems: 'center', gap: space.l, paddingTop: 164 * SCALE - BAR - FACE / 2 },
  chip: {
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.round,
  },
  level: { color: 'white', fontSize: type.small, lineHeight: 20, fontWeight: '800' },
  progress: { gap: space.m },
  centred: { textAlign: 'center' },
});
