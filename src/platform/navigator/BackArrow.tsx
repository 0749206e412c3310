import { type ColorValue, Pressable, StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { isRightToLeft } from '../lang';
import { words } from '../words';

export function BackArrow({ color, onPress }: { color: ColorValue; onPress: () => void }) {
  return (
    <Pressable role="button" aria-label={words.back} onPress={onPress} style={styles.button}>
      <Svg
        width={24}
        height={24}
        viewBox="0 0 24 24"
        style={isRightToLeft() ? styles.mirrored : undefined}
      >
        <Path
          d="M15 5l-7 7 7 7"
          stroke={color}
          strokeWidth={2.2}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
      </Svg>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  mirrored: { transform: [{ scaleX: -1 }] },
});
