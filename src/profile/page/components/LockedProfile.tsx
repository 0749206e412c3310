/*
 * Covers the whole page with the member's blurred face and lays the premium overlay on top.
 * ProfileView shows this in place of the normal profile when the lock is 'everything'.
 */
import { Image, StyleSheet, View } from 'react-native';
import { faceOf } from '@/ui/faceOf';
import { PremiumLockOverlay } from '../../pictures/PremiumLockOverlay';
import { useShown } from '../state/ShownProfile';

/** A profile that only members with premium can see. */
export function LockedProfile() {
  const { member, navigator, buttonClickEvent } = useShown();
  return (
    <View style={styles.page}>
      <Image
        aria-hidden
        source={faceOf(member, 'profile', 'large')}
        blurRadius={50}
        style={styles.face}
      />
      <PremiumLockOverlay navigator={navigator} buttonClickEvent={buttonClickEvent} />
    </View>
  );
}

/**
 * Scaling moves the soft edges of the blur out of sight, and overflow cuts them off: a face 100
 * wide is drawn 130 wide, 15 past each side.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  face: { ...StyleSheet.absoluteFill, transform: [{ scale: 1.3 }] },
});
