/*
 * Draws a labelled box in the given style and records which ad was asked for.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { advertisement } from '../lang/said';
import { record } from '../recorder';
import type { NativeAdView as AdView } from './types';

/** The ad network serves only phones: a box takes the ad's place. */
export const NativeAdView: AdView = ({ adSize, adUnitId, style }) => {
  // Depends on size and unit, so drawing the same ad again with another style adds no record.
  useEffect(() => record('ads', adSize, adUnitId), [adSize, adUnitId]);
  return (
    <View style={[styles.box, style]}>
      <Text style={styles.text}>{advertisement()}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#3A3940' },
  text: { fontSize: 12, color: '#B9B7C0' },
});
