/*
 * Shows the rules and keeps the start button disabled until the box is ticked. The tick lives only
 * in this screen; the lasting agreement is written by `close`, which the button calls. Leaving in
 * another way therefore stores nothing.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { dismissModalDetect } from '@/core/navigation';
import { agreeToFirstMatchHint } from '@/core/session/stored';
import { getTheme, hh } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { Checkbox } from '@/ui/Checkbox';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

/** The rules of conduct. Members have to agree before their first match. */
export default function FirstMatchHintView({ navigator }: ScreenProps<'views.FirstMatchHintView'>) {
  useScreenTracking('FirstMatchHintView');
  // Starts unticked each time the screen is mounted, and taking the tick away disables the button
  // again.
  const [hasAgreed, setAgreed] = useState(false);

  // The agreement is recorded before the screen is dismissed, so whatever follows the dismissal
  // already finds it made.
  function close() {
    agreeToFirstMatchHint();
    dismissModalDetect(navigator);
  }
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <Image source={ImageAssets.img_cat_protection_regulation} style={styles.picture} />
        <Text style={[textStyles.body, styles.text]}>{Strings.firstMatchHintView_desc}</Text>
        <Card style={styles.wide}>
          <Text style={[textStyles.body, styles.rules]}>
            {Strings.firstMatchHintView_contentDesc}
          </Text>
        </Card>
        <Text style={[textStyles.small, styles.text]}>{Strings.firstMatchHintView_hint}</Text>
      </ScrollView>
      <View style={styles.foot}>
        <Checkbox
          label={Strings.firstMatchHintView_check}
          checked={hasAgreed}
          onChange={setAgreed}
        />
        <Button text={Strings.startChat} disabled={!hasAgreed} onPress={close} />
      </View>
    </View>
  );
}

const { space } = getTheme();
/** On a low screen the rules need the space. */
const PICTURE = Math.min(128, hh * 0.16);
/**
 * `PICTURE` grows with `hh` up to its cap: 600 gives 96, and from 800 on it stays at 128. The foot
 * lies outside the scrolling part, so the checkbox and the button stay in view however long the
 * rules are.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { alignItems: 'center', gap: space.l, padding: space.xl },
  picture: { width: PICTURE, height: PICTURE },
  text: { textAlign: 'center' },
  wide: { alignSelf: 'stretch' },
  foot: { gap: space.s, padding: space.l },
  rules: { fontWeight: '700' },
});
