import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { hourCountDown } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '../textStyles';

export interface PanelTitleProps {
  title?: string;
  desc?: string;
  /** Adds how long it is to the next full hour, at the moment of drawing. */
  countDownSubTitle?: boolean;
  /** Stands in place of all of these. */
  customContent?: () => ReactNode;
}

export function PanelTitle({ title, desc, countDownSubTitle, customContent }: PanelTitleProps) {
  if (customContent) return customContent();
  return (
    <>
      {title && (
        <Text role="heading" style={[textStyles.title, styles.text]}>
          {title}
        </Text>
      )}
      {desc && (
        <Text numberOfLines={2} style={[textStyles.small, styles.text]}>
          {desc}
        </Text>
      )}
      {countDownSubTitle && (
        <Text style={[textStyles.caption, styles.text]}>
          {Strings.formatString(Strings.angelRadioView_hourlyCurrentCountDown, hourCountDown()[0])}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
