import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { Animated, Image, PanResponder, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { isRightToLeft } from '@/platform/lang';
import { Loop } from '@/platform/loop';
import { isIOS } from '@/platform/os';
import { Entering, growing } from '@/ui/dialogs/Entrance';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { nearest, restingPlaces } from '../state/restingPlace';

interface MatchingBubbleProps {
  /** A boost is on offer and not bought. */
  isBoostOffered: boolean;
  onPress: () => void;
}

const SLIP = 4;

/** The search goes on while the member looks around. The bubble can be moved out of the way, to the nearest edge. */
export function MatchingBubble({ isBoostOffered, onPress }: MatchingBubbleProps) {
  const me = useUser();
  const [size, setSize] = useState<{ width: number; height: number }>();
  const isDragged = useRef(false);
  return (
    <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)} style={styles.area}>
      {size && (
        <Movable {...size} isDragged={isDragged}>
          <Entering entrance={growing} settles>
            <Tappable
              aria-label={Strings.matching}
              onPress={() => !isDragged.current && onPress()}
              style={styles.touch}
            >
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
            </Tappable>
          </Entering>
        </Movable>
      )}
    </View>
  );
}

interface MovableProps {
  width: number;
  height: number;
  /** A mouse that lets go after a drag clicks as well. */
  isDragged: RefObject<boolean>;
  children: ReactNode;
}

function Movable({ width, height, isDragged, children }: MovableProps) {
  const places = restingPlaces({ width, height });
  const latest = useRef(places);
  latest.current = places;
  const [position] = useState(() => {
    const { x = 0, y = 0 } = places[0] ?? {};
    return new Animated.ValueXY({ x: isRightToLeft() ? -x : x, y });
  });
  const [finger] = useState(() => {
    let from = { x: 0, y: 0 };
    function release(dx: number, dy: number) {
      Animated.spring(position, {
        toValue: nearest({ x: from.x + dx, y: from.y + dy }, latest.current),
        useNativeDriver: true,
      }).start();
      setTimeout(() => {
        isDragged.current = false;
      });
    }
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > SLIP,
      onPanResponderGrant() {
        isDragged.current = true;
        position.stopAnimation((value) => {
          from = value;
        });
      },
      onPanResponderMove: (_, { dx, dy }) => position.setValue({ x: from.x + dx, y: from.y + dy }),
      onPanResponderRelease: (_, { dx, dy }) => release(dx, dy),
      onPanResponderTerminate: (_, { dx, dy }) => release(dx, dy),
    });
  });
  useEffect(() => () => position.stopAnimation(), [position]);
  return (
    <Animated.View
      {...finger.panHandlers}
      style={{ transform: [{ translateX: position.x }, { translateY: position.y }] }}
    >
      {children}
    </Animated.View>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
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
