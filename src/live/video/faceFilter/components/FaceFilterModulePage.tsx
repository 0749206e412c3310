/*
 * Lets the host pick an item of one module and set its strength with a slider. The record comes
 * from the parent: `changeLooks` makes the next one while the slider moves, and `keepLooks` is
 * called when it is let go. Only the item whose slider is open is local state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { SidewaysScroll } from '@/ui/SidewaysScroll';
import { Slider } from '@/ui/Slider';
import {
  changeLooks,
  type FaceFilterRecord,
  isSet,
  keepLooks,
  resetLooks,
  setFilterToAutoMode,
} from '../settings';
import { type FaceFilterItem, FUModules, FUModuleType } from '../state/modules';
import { FaceFilterItemButton } from './FaceFilterItemButton';

interface FaceFilterModulePageProps {
  module: FUModuleType;
  record: FaceFilterRecord;
  onChange: (record: FaceFilterRecord) => void;
}

/** The slider's whole steps. */
const STEPS = 100;

export function FaceFilterModulePage({ module, record, onChange }: FaceFilterModulePageProps) {
  // Undefined hides the slider and leaves a plain line. That is how a page starts, even if the
  // record has values already.
  const [chosen, setChosen] = useState<FaceFilterItem>();
  const isFilter = module === FUModuleType.Filter;
  // A stored 0 counts as a value. The default is used only when nothing is stored. The slider
  // shows hundredths: a strength of 0.35 becomes 35, and 35 is divided by 100 on its way back.
  const strengthOf = ({ key, defaultValue }: FaceFilterItem) =>
    record[module][key]?.value ?? defaultValue;

  // A filter takes effect with the press, at its stored or default strength, and is kept at once.
  // In other modules a press only opens the slider, and the record stays as it is until that
  // moves.
  function choose(item: FaceFilterItem) {
    setChosen(item);
    if (isFilter) onChange(keepLooks(changeLooks(record, module, item.key, strengthOf(item))));
  }
  // Serves both clearing and the automatic mode. The slider closes because its item is no longer
  // chosen.
  function begin(anew: typeof resetLooks) {
    setChosen(undefined);
    onChange(anew(record, module));
  }
  // A filter that the record has as set is highlighted without a press, for example when the panel
  // opens again. Other modules highlight only the item whose slider is open.
  const isChosen = (item: FaceFilterItem) =>
    item === chosen || (isFilter && isSet(module, item, record));

  return (
    <>
      <View style={styles.slider}>
        {chosen ? (
          <Slider
            label={Strings[chosen.title]}
            bounds={[0, chosen.maximumValue * STEPS]}
            values={[Math.round(strengthOf(chosen) * STEPS)]}
            onChange={([value]) => onChange(changeLooks(record, module, chosen.key, value / STEPS))}
            onEnd={() => keepLooks(record)}
          />
        ) : (
          <View style={styles.line} />
        )}
      </View>
      <SidewaysScroll contentContainerStyle={styles.items}>
        <FaceFilterItemButton
          title={Strings.angelRadioView_faceFilterClear}
          image="icon_ban"
          isSmall
          onPress={() => begin(resetLooks)}
        />
        {!isFilter && (
          <FaceFilterItemButton
            title={Strings.angelRadioView_filterAutomatically}
            icon="icon_effect"
            onPress={() => begin(setFilterToAutoMode)}
          />
        )}
        {FUModules[module].map((item) => (
          <FaceFilterItemButton
            key={item.key}
            title={Strings[item.title]}
            image={item.image}
            isChosen={isChosen(item)}
            isSet={isSet(module, item, record)}
            onPress={() => choose(item)}
          />
        ))}
      </SidewaysScroll>
    </>
  );
}

const { radius, space, surface, touch } = getTheme();
/**
 * The slider's row has a fixed height, so the items below don't move when the line takes its
 * place.
 */
const styles = StyleSheet.create({
  slider: { height: touch, justifyContent: 'center', marginHorizontal: space.xl },
  line: { height: 4, borderRadius: radius.round, backgroundColor: surface.fill },
  items: { paddingHorizontal: space.m, paddingVertical: space.s },
});
