/*
 * Draws one row of the music panel: the cover on the left, the name and detail in the middle, and
 * the caller's controls on the right. It holds no state, so the caller decides what a press does
 * and whether the pause sign lies over the cover.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface MusicRowProps {
  name: string;
  detail?: string;
  picture?: ImageSourcePropType;
  /** The action of the picture. */
  press?: { label: string; run: () => void; isPlaying?: boolean };
  /**
   * The controls after the words, such as a button to play or pause.
   */
  children: ReactNode;
}

/** One piece of music: its picture, name and controls. */
export const MusicRow = ({ name, detail, picture, press, children }: MusicRowProps) => {
  // The cover is made once and then put either into a button or into a plain view. Both have the
  // same style, so the names line up whether or not the picture can be pressed.
  const cover = (
    <View style={styles.cover}>
      {picture ? (
        <Image source={picture} style={styles.picture} />
      ) : (
        <Icon name="icon_music" size={24} />
      )}
      {press?.isPlaying && (
        <View style={styles.pause}>
          <Icon name="icon_pause" size={20} color={olNight} />
        </View>
      )}
    </View>
  );
  return (
    <View style={styles.row}>
      {press ? (
        <Tappable aria-label={press.label} onPress={press.run} style={styles.press}>
          {cover}
        </Tappable>
      ) : (
        <View style={styles.press}>{cover}</View>
      )}
      <View style={styles.words}>
        <Text numberOfLines={1} style={textStyles.strong}>
          {name}
        </Text>
        {detail && <Text style={textStyles.caption}>{detail}</Text>}
      </View>
      {children}
    </View>
  );
};

/**
 * These stand below the component but are ready when it is drawn, since the whole module has run
 * by then. Code that runs while the module loads can't use them above this line.
 */
const { olNight, radius, space, surface, touch } = getTheme();
/**
 * `press` sets the area to touch and centres the smaller cover in it. The cover's hidden overflow
 * cuts both the picture and the pause sign to its round corners.
 */
const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: space.m },
  press: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  cover: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.s,
    backgroundColor: surface.fill,
  },
  picture: { width: 40, height: 40 },
  pause: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.6)',
  },
  words: { flex: 1, alignItems: 'flex-start' },
});
