/*
 * Renders a scrollable page of three chapters from fixed strings and pictures, with no request and
 * no state. Chapter gives them a common layout, and the second one passes its two captioned level
 * tables as children.
 */
import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { SceneContainer } from '@/ui/SceneContainer';
import { levelTablePicture } from '@/ui/spokenPictures';
import { textStyles } from '@/ui/textStyles';

/** What VIP levels are, how they are earned, and how long they hold. */
export default function VLevelRuleDescriptionView() {
  useScreenTracking('VLevelRuleDescriptionView');
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <Chapter
          title={Strings.vLevelRuleDescriptionView_nobleTitle1}
          text={Strings.vLevelRuleDescriptionView_nobleDesc1}
        />
        <Chapter
          title={Strings.vLevelRuleDescriptionView_nobleTitle2}
          text={Strings.vLevelRuleDescriptionView_nobleDesc2}
        >
          <Text style={textStyles.strong}>{Strings.vlevelView_preliminaryVipLevel}</Text>
          <Image source={levelTablePicture('img_vlevel_badge_table')} style={styles.plainLevels} />
          <Text style={textStyles.strong}>{Strings.starPersonalView_vipLevel}</Text>
          <Image source={levelTablePicture('img_vip_badge_table')} style={styles.nobleLevels} />
        </Chapter>
        <Chapter
          title={Strings.vLevelRuleDescriptionView_nobleTitle3}
          text={Strings.vLevelRuleDescriptionView_nobleDesc4}
        />
      </ScrollView>
    </SceneContainer>
  );
}

interface ChapterProps {
  title: string;
  text: string;
  /**
   * Drawn below the text. The first and third chapters leave it out, and nothing is added for
   * them.
   */
  children?: ReactNode;
}

/**
 * The heading role lets a screen reader announce the title as one, which its style alone wouldn't
 * do.
 */
const Chapter = ({ title, text, children }: ChapterProps) => (
  <View style={styles.chapter}>
    <Text role="heading" style={[textStyles.title, styles.title]}>
      {title}
    </Text>
    <Text style={textStyles.body}>{text}</Text>
    {children}
  </View>
);

const { space } = getTheme();
/**
 * aspectRatio is width divided by height, so 1 / 0.5855 makes a picture 350 wide about 205 high.
 * The height is set to undefined so that it follows from the width and not from the picture file's
 * own size. A picture with other proportions needs a new ratio here.
 */
const styles = StyleSheet.create({
  page: { gap: space.xxl, padding: space.l, paddingBottom: space.xxl },
  chapter: { gap: space.m },
  title: { color: '#FFD98A' },
  plainLevels: { width: '100%', height: undefined, aspectRatio: 1 / 0.5855 },
  nobleLevels: { width: '100%', height: undefined, aspectRatio: 1 / 0.955 },
});
