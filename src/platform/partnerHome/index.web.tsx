import { StyleSheet, Text, View } from 'react-native';
import type { PartnerHome as Home } from './types';

/** The partner serves iPhones only; here a box stands in its place. */
export const PartnerHome: Home = ({ style }) => (
  <View style={[styles.box, style]}>
    <Text style={styles.text}>Kivo</Text>
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#3A3940' },
  text: { fontSize: 16, color: 'white' },
});
