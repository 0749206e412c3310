/*
 * Draws a labelled box of the banner's size and records the unit it stands for.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { advertisement } from '../lang/said';
import { record } from '../recorder';
import { type BannerAd as Banner, sizeOf } from './types';

/** The ad network serves only phones: a box takes the ad's place. */
export const BannerAd: Banner = ({ unitId, size }) => {
  // Runs when the banner appears and when `unitId` changes, not with every render.
  useEffect(() => record('ads', 'banner', unitId), [unitId]);
  return (
    <View style={[styles.box, sizeOf(size)[1]]}>
      <Text style={styles.text}>{advertisement()}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#3A3940',
  },
  text: { fontSize: 12, color: '#B9B7C0' },
});
