import { Image, StyleSheet } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import type { Scene } from './scene';

interface CatProps extends Scene {
  onPress: () => void;
}

/** Waits for company in the middle of everybody; a tap starts the search as well. */
export function Cat({ middle, reach, onPress }: CatProps) {
  const height = Math.min(176, reach * 0.9);
  return (
    <Tappable
      aria-label={Strings.startChat}
      onPress={onPress}
      style={[styles.cat, { top: middle - height / 2 }]}
    >
      <Loop
        from={{ scaleY: 0.985, translateY: 1 }}
        to={{ scaleY: 1.02, translateY: -2 }}
        ms={1_900}
        swings
      >
        <Image source={ImageAssets.img_match_cat} style={{ width: height * 1.25, height }} />
      </Loop>
    </Tappable>
  );
}

const styles = StyleSheet.create({ cat: { position: 'absolute', alignSelf: 'center' } });
