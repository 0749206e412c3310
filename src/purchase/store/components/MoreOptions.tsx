/*
 * Slides up a sheet with the plans of one membership, each drawn by `Charge`. `plansOf` gives the
 * list and `freeDaysIn` the trial of this member for each. A press goes to `choosePlan`, which
 * decides whether to buy, explain or do nothing. The sheet does not close itself after a press:
 * its owner takes it away.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenView } from '@/core/tracking/useScreenView';
import type { Navigator } from '@/platform/navigator/types';
import { SlideUpSheet } from '@/ui/panel/SlideUpSheet';
import { textStyles } from '@/ui/textStyles';
import { freeDaysIn, plansOf, type StorePlan } from '../state/plans';
import { choosePlan } from '../state/storeActions';
import { Charge } from './Charge';

interface MoreOptionsProps {
  navigator: Navigator;
  kind: StorePlan;
  title: string;
  close: () => void;
}

/** All lengths of one membership. */
export function MoreOptions({ navigator, kind, title, close }: MoreOptionsProps) {
  useScreenView('MoreOptions');
  return (
    <SlideUpSheet close={close} titleComponent={<Text style={textStyles.title}>{title}</Text>}>
      <View style={styles.plans}>
        {plansOf(kind).map((item) => (
          <Charge
            key={item.id}
            item={item}
            freeDays={freeDaysIn(kind, item)}
            onPress={() => choosePlan(navigator, kind, item)}
          />
        ))}
      </View>
    </SlideUpSheet>
  );
}

const styles = StyleSheet.create({ plans: { gap: getTheme().space.l } });
