/*
 * Lets the member pick gender and ages in a sheet, saves them and then starts a match. Gender and
 * range live in local state until the button is pressed; search then saves through updateFilter
 * and goes on once that has succeeded. Members without a ticket begin with the default and may
 * search with it, while another choice leads them to the upgrade offer. Distance and languages are
 * not part of the change, so their saved values stay.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Constants } from '@/core/Constants';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Sheet } from '@/ui/panel/Sheet';
import { type Range, Slider } from '@/ui/Slider';
import { Toggle } from '@/ui/Toggle';
import { textStyles } from '@/ui/textStyles';
import { startWithVoice, usualType } from '../../state/start';
import { UNLIMITED } from '../../state/useTickets';
import { offerUpgrade } from '../choosePartner';
import { defaultFilter, updateFilter } from '../matchFilter';
import { ageRange } from '../state/ageRange';
import { agesText } from '../state/ageText';
import { GENDER_OPTIONS } from '../state/genderOptions';

const ages = Constants.DEFAULT_AGE_FILTER_RANGE;
const [, oldest] = ages;

/** The filter for the next match. Without a ticket only the default is allowed. */
export default function GenderAgeFilterDialog({
  tickets,
  navigator,
}: ScreenProps<'views.GenderAgeFilterDialog'>) {
  // Unlimited is compared on its own, so the result doesn't depend on that constant being above
  // zero.
  const mayChoose = tickets === UNLIMITED || tickets > 0;
  const { orientation, favorAgeMin, favorAgeMax } = session.user ?? {};
  // Without a ticket the saved orientation is passed over and the default is shown. The same
  // happens with a ticket if the orientation is 0 or not set. The value is read for the first
  // render, so a later change of the record doesn't move the choice.
  const [gender, setGender] = useState<number>(
    (mayChoose && orientation) || defaultFilter.orientation,
  );
  const [range, setRange] = useState<Range>(
    mayChoose ? [favorAgeMin ?? ages[0], favorAgeMax ?? oldest] : ages,
  );

  const { isBusy, once } = useOneAtATime();

  async function search() {
    const [favor_age_min, favor_age_max] = range;
    // All three parts must match the default. With a scale of 18 to 55, both genders from 18 to 54
    // already counts as a restriction and needs a ticket.
    const isEverybody =
      gender === defaultFilter.orientation && favor_age_min === ages[0] && favor_age_max === oldest;
    const isAllowed = mayChoose || isEverybody;
    // A choice that isn't allowed is replaced by the default before saving, so it never becomes
    // the stored filter. If saving fails, the sheet stays open with the choice intact, and
    // updateFilter has already shown the error.
    const filter = { orientation: gender, favor_age_min, favor_age_max };
    // The service searches by the saved filter.
    if (!(await updateFilter(isAllowed ? filter : defaultFilter))) return;
    navigator.dismissLightBox();
    if (isAllowed) startWithVoice(navigator, usualType());
    else offerUpgrade(navigator);
  }

  // The slider's new values pass through ageRange together with the current ones, which tell it
  // which end has moved: from 30 to 40, dragging the youngest to 38 gives 35 to 40.
  return (
    <Sheet title={Strings.genderAgeFilter} close={() => navigator.dismissLightBox()}>
      <Text style={textStyles.small}>{Strings.gender}</Text>
      <View role="radiogroup" style={styles.genders}>
        {GENDER_OPTIONS.map(({ icon, text, value }) => (
          <Toggle
            key={value}
            role="radio"
            label={text}
            checked={value === gender}
            onPress={() => setGender(value)}
            style={[styles.gender, value === gender && styles.chosen]}
          >
            <Image source={icon} style={styles.face} />
            <Text style={value === gender ? textStyles.strong : textStyles.body}>{text}</Text>
          </Toggle>
        ))}
      </View>
      <View style={styles.ages}>
        <Text style={textStyles.small}>{Strings.age}</Text>
        <Text style={textStyles.strong}>{agesText(range)}</Text>
      </View>
      <Slider
        label={Strings.age}
        bounds={ages}
        values={range}
        onChange={(next) => setRange(ageRange(range, next))}
      />
      <Button text={Strings.matchAdStart} busy={isBusy} onPress={() => void once(search)} />
    </Sheet>
  );
}

const { space, surface, radius, olBlue } = getTheme();
const styles = StyleSheet.create({
  genders: { flexDirection: 'row', gap: space.s },
  gender: {
    flex: 1,
    alignItems: 'center',
    gap: space.s,
    padding: space.m,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radius.m,
    backgroundColor: surface.fill,
  },
  chosen: { borderColor: olBlue },
  face: { width: 56, height: 56, borderRadius: radius.round },
  ages: { flexDirection: 'row', justifyContent: 'space-between' },
});
