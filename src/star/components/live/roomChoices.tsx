/*
 * Offers two controls over the shared room choice: the gender that comes first, and the region.
 * Each opens an action sheet built from a table, marks the option that is current, and turns the
 * pressed position back into a value through the same table. The value goes to changeRoomChoice,
 * and useRoomChoice supplies what the controls show.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheetBuilder } from '@/ui/dialogs/ActionSheetBuilder';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { BarButton } from '@/ui/navbar/BarButton';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { changeRoomChoice, useRoomChoice } from '../../state/roomChoice';
import { liveRegions, nameOfRegion } from './regions';

interface ChoiceProps {
  navigator: Navigator;
}

/**
 * A function, so that the texts are read from Strings at each call and not when the module loads.
 * The order matters, since the sheet answers with a position in it.
 */
const priorities = () =>
  [
    { value: 'All', text: Strings.liveTabView_sort_all },
    { value: 'Female', text: Strings.liveTabView_sort_female },
    { value: 'Male', text: Strings.liveTabView_sort_male },
  ] as const;

/**
 * The keys are the values of priorities, so the stored priority finds its picture directly.
 */
const pictures = {
  All: ImageAssets.live_sorting_default,
  Female: ImageAssets.live_sorting_female,
  Male: ImageAssets.live_sorting_male,
};

/** Highlights the current option. */
const markedIf = (isChosen: boolean) => isChosen && { optionStyle: { color: linkBlue } };

/** Puts men or women first. */
export function GenderButton({ navigator }: ChoiceProps) {
  const { genderPriority } = useRoomChoice();
  const open = () =>
    new ActionSheetBuilder(navigator, { cancelable: true })
      .setSubTitle(Strings.liveTabView_sort_title)
      .addOptions(
        priorities().map(({ value, text }) => ({ text, ...markedIf(value === genderPriority) })),
      )
      .setSelectCallback((place) => {
        // Place 1 gives 'Female', for example. A place outside the table gives undefined, and the
        // choice stays as it is.
        const chosen = priorities()[place];
        if (chosen) changeRoomChoice({ genderPriority: chosen.value });
      })
      .show();
  return (
    <BarButton label={Strings.liveTabView_sort_title} onPress={open}>
      <Image source={pictures[genderPriority]} style={styles.picture} />
    </BarButton>
  );
}

/** Chooses the region of the rooms. */
export function RegionButton({ navigator }: ChoiceProps) {
  const { regionId } = useRoomChoice();
  const open = () =>
    new ActionSheetBuilder(navigator, { cancelable: true })
      .setTitle(Strings.choiceLanguage)
      .addOptions(
        liveRegions().map(({ id, name }) => ({ text: name, ...markedIf(id === regionId) })),
      )
      .setSelectCallback((place) => {
        const region = liveRegions()[place];
        // The test is on the entry and not on its id, so the first region, whose id is 0, can be
        // chosen too. Picking the current region again changes nothing.
        if (region && region.id !== regionId) changeRoomChoice({ regionId: region.id });
      })
      .show();
  return (
    <Tappable onPress={open} style={styles.region}>
      <Text style={textStyles.small}>{nameOfRegion(regionId)}</Text>
      <Icon name="icon_down" size={12} />
    </Tappable>
  );
}

const { space, touch, linkBlue } = getTheme();
const styles = StyleSheet.create({
  picture: { width: 24, height: 24 },
  region: {
    minHeight: touch,
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.l,
  },
});
