/*
 * Lets the member edit the partner filter row by row. The values shown come from the draft in
 * useFilterDraft, and each control passes just the fields it changes to change. The user's
 * matchFilterConfig decides whether distance, gender and age are offered; the language row is
 * always there. Gender, language and location open pages of their own, while distance and age are
 * set by sliders in place.
 */
import { useEffect, useState } from 'react';
import { type LangData, LanguageListLoader } from '@/auth/languages/LanguageListLoader';
import { Constants } from '@/core/Constants';
import { isInJP } from '@/core/session/languages';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Group } from '@/ui/Group';
import { type Range, Slider } from '@/ui/Slider';
import { useMatchPlaceName } from '../location/useMatchPlaceName';
import { openLanguages } from './chooseLanguage';
import { FilterRow } from './components/FilterRow';
import { ageRange } from './state/ageRange';
import { agesText } from './state/ageText';
import { distances, distanceText, stepOf } from './state/distances';
import { useFilterDraft } from './state/useFilterDraft';

interface PartyFilterViewProps {
  navigator: Navigator;
  /** Runs when a changed filter was saved. */
  unmount?: () => void;
}

/** The filter for partners, on the member's own page. */
export function PartyFilterView({ navigator, unmount }: PartyFilterViewProps) {
  // The initializer runs on the first render only, so later renders don't create another tracker.
  useState(() => new ScreenTracker('PartyFilterView'));
  const { matchFilterConfig: offered, enableMatchChangeLocationExperiment } = useUser() ?? {};
  const { filter, change } = useFilterDraft(navigator, unmount);
  const [loader] = useState(() => new LanguageListLoader());
  // Stays undefined until the loader answers; the language page can be opened before that, and
  // then gets no list from here.
  const [langData, setLangData] = useState<LangData>();
  useEffect(() => {
    loader.fetchData().then((found) => setLangData(found.langData));
  }, [loader]);

  // favor_distance holds a distance, but the slider moves over positions in distances. stepOf
  // turns the distance into a position, and distances[step] turns it back, which is why the bounds
  // end at distances.length - 1.
  const { orientation, favor_distance, favor_languages } = filter;
  const ages: Range = [filter.favor_age_min, filter.favor_age_max];
  // The order must follow the values 1, 2, 3, because orientation - 1 serves as the index:
  // orientation 2 gives index 1, the female entry. A new entry out of order would show the wrong
  // title.
  const genders = [
    { title: Strings.male, value: 1 },
    { title: Strings.female, value: 2 },
    { title: Strings.both, value: 3 },
  ];
  const chooseGender = () =>
    navigator.push({
      screen: 'views.GenderView',
      title: Strings.gender,
      passProps: {
        options: genders,
        selectedIndex: orientation - 1,
        update: (value) => change({ orientation: value }),
      },
    });
  const chooseLanguage = () =>
    openLanguages(navigator, {
      languages: favor_languages,
      langData,
      update: (chosen) => change({ favor_languages: chosen }),
    });

  return (
    <Group
      title={Strings.startPersonalView_search}
      hint={isInJP() ? Strings.starPersonalView_filterDesc : undefined}
    >
      {enableMatchChangeLocationExperiment && <LocationRow navigator={navigator} />}
      {offered?.distance && (
        <FilterRow title={Strings.distanceToMe} value={distanceText(stepOf(favor_distance))}>
          <Slider
            label={Strings.distanceToMe}
            bounds={[0, distances.length - 1]}
            values={[stepOf(favor_distance)]}
            say={distanceText}
            onChange={([step]) => change({ favor_distance: distances[step] })}
          />
        </FilterRow>
      )}
      {offered?.gender && (
        <FilterRow
          title={Strings.gender}
          value={genders[orientation - 1]?.title ?? ''}
          onPress={chooseGender}
        />
      )}
      {offered?.age && (
        <FilterRow title={Strings.age} value={agesText(ages)}>
          <Slider
            label={Strings.age}
            bounds={Constants.DEFAULT_AGE_FILTER_RANGE}
            values={ages}
            onChange={(moved) => {
              // ageRange gets the old pair as well as the moved one, and its result replaces both
              // limits in a single change, so the draft never holds one new and one old limit.
              const [favor_age_min, favor_age_max] = ageRange(ages, moved);
              change({ favor_age_min, favor_age_max });
            }}
          />
        </FilterRow>
      )}
      <FilterRow
        title={Strings.matchWhoSpeaks}
        value={loader.languagesDisplay(favor_languages)}
        onPress={chooseLanguage}
      />
    </Group>
  );
}

/**
 * A component of its own, so that the hook for the place's name runs only where the row is shown.
 */
const LocationRow = ({ navigator }: { navigator: Navigator }) => (
  <FilterRow
    title={Strings.location}
    value={useMatchPlaceName()}
    onPress={() =>
      navigator.push({
        screen: 'views.LocationSettingView',
        title: Strings.locationSettingView_location,
      })
    }
  />
);
