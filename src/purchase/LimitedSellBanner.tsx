/*
 * Puts one fixed line of text into a SaleBanner and passes the other props through; callers can
 * set neither the text nor a tag.
 */
import { StyleSheet, Text } from 'react-native';
import { textStyles } from '@/ui/textStyles';
import { SaleBanner, type SaleBannerProps } from './components/SaleBanner';

/** Offers the free days in Japan, at any time. */
export const LimitedSellBanner = (props: Omit<SaleBannerProps, 'tag' | 'children'>) => (
  <SaleBanner {...props}>
    <Text style={[textStyles.strong, styles.text]}>無料お試し体験を開始 ▸</Text>
  </SaleBanner>
);

const styles = StyleSheet.create({ text: { color: 'white', textAlign: 'center' } });
