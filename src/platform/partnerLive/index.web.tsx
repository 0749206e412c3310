/*
 * Fills the partner's place in a browser. The four methods named in `recorded` come from there;
 * the others answer at once with fixed values, so sign-in succeeds whatever the token, and no
 * stream is being watched or described.
 */
import { StyleSheet, Text, View } from 'react-native';
import { recorded } from '../recorder';
import type { PartnerLive } from './types';

/** A box takes the product's place, and signs everybody in. */
export const partnerLive: PartnerLive | undefined = {
  ...recorded(
    'partnerLive',
    'signOutKivo',
    'enterLiveWithId',
    'enterLivesWithArray',
    'closeLiveStream',
  ),
  Home: ({ style }) => (
    <View style={[styles.box, style]}>
      <Text style={styles.text}>Kivo</Text>
    </View>
  ),
  signInKivo: (_token, signedIn) => signedIn(),
  getOpenID: (answer) => answer(''),
  isWatchingLive: async () => [false],
  getLiveStreamInfo: async () => [],
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#3A3940' },
  text: { fontSize: 16, color: 'white' },
});
