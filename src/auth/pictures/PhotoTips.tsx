/*
 * Shows example pictures from the server above three written tips. The examples are fetched once
 * on mount and kept in state; until they arrive, and after a failure, both rows are absent and the
 * tips stand alone.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';

/**
 * Derived from the client's method, so a change to its reply shows up here as a type error.
 */
type Examples = Awaited<
  ReturnType<ReturnType<typeof ApiClient.sharedInstance>['signupExamplePhotos']>
>;

/** Which pictures do well, and which do not. Without the server's examples the words must do. */
export function PhotoTips() {
  // An empty object means that neither list is known, which Row treats like an empty list.
  const [examples, setExamples] = useState<Examples>({});
  // The second handler swallows a rejection on purpose: the state stays empty and the reader sees
  // no error for a mere extra.
  useEffect(() => {
    ApiClient.sharedInstance()
      .signupExamplePhotos()
      .then(setExamples, () => {});
  }, []);
  return (
    <View style={styles.tips}>
      <Text role="heading" style={textStyles.strong}>
        {Strings.avatarSettingView_how}
      </Text>
      <Row photos={examples.good_examples} isGood />
      <Row photos={examples.bad_examples} isGood={false} />
      <View>
        {[
          Strings.avatarSettingView_desc1,
          Strings.avatarSettingView_desc2,
          Strings.avatarSettingView_desc3,
        ].map((tip) => (
          <Text key={tip} style={textStyles.small}>
            {tip}
          </Text>
        ))}
      </View>
    </View>
  );
}

interface RowProps {
  /**
   * The rejected pictures come in under this type too, so both lists of the reply must have
   * entries of the same shape.
   */
  photos?: Examples['good_examples'];
  isGood: boolean;
}

/**
 * The default covers a list that is undefined, as before the reply. Returning null rather than an
 * empty View keeps the parent's gap from appearing twice around nothing.
 */
function Row({ photos = [], isGood }: RowProps) {
  if (photos.length === 0) return null;
  // The address is the key, so it has to be unique within a row. The examples share the width
  // equally. A good one carries a green ring, a bad one is faded to 0.3 and carries a cross, so
  // the difference does not rest on colour alone.
  return (
    <View style={styles.row}>
      {photos.map(({ url, content }) => (
        <View key={url} style={styles.example}>
          <View>
            <Image source={{ uri: url }} style={[styles.photo, !isGood && styles.bad]} />
            <View style={styles.mark}>
              {isGood ? (
                <View style={styles.ring} />
              ) : (
                <Icon name="icon_close" size={18} color={text.danger} />
              )}
            </View>
          </View>
          <Text style={textStyles.caption}>{content}</Text>
        </View>
      ))}
    </View>
  );
}

const { surface, space, radius, text, olGreen } = getTheme();
const styles = StyleSheet.create({
  tips: { gap: space.m },
  row: { flexDirection: 'row', gap: space.m },
  example: { flex: 1, gap: space.xs },
  photo: {
    width: '100%',
    aspectRatio: 1,
    borderRadius: radius.m,
    backgroundColor: surface.fill,
  },
  bad: { opacity: 0.3 },
  mark: {
    position: 'absolute',
    end: space.s,
    bottom: space.s,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.ground,
  },
  ring: { width: 16, height: 16, borderWidth: 3, borderColor: olGreen, borderRadius: radius.round },
});
