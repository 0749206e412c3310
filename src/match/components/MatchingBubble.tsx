/*
 * Draws a small floating card with the user's own face in the middle of two spreading rings, and a
 * badge on iOS while a boost is on offer. A press is handed to the caller, and no search state is
 * read here.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import { isIOS } from '@/platform/os';
import { FloatingBubble } from '@/ui/FloatingBubble';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

interface MatchingBubbleProps {
  /** A boost is on offer and not bought. */
  isBoostOffered: boolean;
  /**
   * Goes to the whole bubble, badge included; the badge has no press of its own.
   */
  onPress: () => void;
}

/** Shows the running search over other tabs. */
export function MatchingBubble({ isBoostOffered, onPress }: MatchingBubbleProps) {
  const me = useUser();
  // The two rings run the same loop with phases half a round apart, so one is spreading while the
  // other fades. Phase also serves as the key, so the values must stay distinct.
  return (
    <FloatingBubble label={Strings.matching} onPress={onPress} style={styles.touch}>
      <View style={styles.card}>
        <View style={styles.radar}>
          {[0, 0.5].map((phase) => (
            <Loop
              key={phase}
              from={{ scale: 0.4, opacity: 0.9 }}
              to={{ scale: 1.1, opacity: 0 }}
              ms={2_400}
              phase={phase}
              style={styles.ripple}
            />
          ))}
          <Image source={faceOf(me)} style={styles.face} />
        </View>
        <Text numberOfLines={1} style={[textStyles.caption, styles.text]}>
          {Strings.matching}
        </Text>
      </View>
      {isIOS && isBoostOffered && (
        <Image source={ImageAssets.badge_fastMatch} style={styles.badge} />
      )}
    </FloatingBubble>
  );
}

const { space, radius } = getTheme();
/**
 * The sizes depend on each other. A ring starts at 0.4 of the 64 radar, about 26, hidden behind
 * the face of 32 that is drawn after it, and ends at 1.1, about 70, still inside the card's 80.
 * The touch area is larger than the card, which leaves the badge room to stick out over the
 * corner.
 */
const styles = StyleSheet.create({
  touch: { width: 100, height: 124, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: 80,
    height: 96,
    alignItems: 'center',
    borderWidth: 1,
    borderColor: 'rgba(255,208,163,0.4)',
    borderRadius: radius.l,
    backgroundColor: '#2A1322',
    boxShadow: '0 8px 28px rgba(0,0,0,0.5)',
  },
  radar: {
    width: 64,
    height: 64,
    marginTop: space.xs,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ripple: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1.5,
    borderColor: '#FFB98A',
    borderRadius: radius.round,
  },
  face: {
    width: 32,
    height: 32,
    borderWidth: 2,
    borderColor: 'white',
    borderRadius: radius.round,
  },
  text: { paddingHorizontal: space.xs, fontWeight: '700', color: 'white' },
  badge: { position: 'absolute', start: 0, top: 0, width: 28, height: 28 },
});
