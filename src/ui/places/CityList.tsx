/*
 * Offers cities as a radio list and reports the pressed one through `onMoved`. The choice is kept
 * in state, and also follows a `place` that the caller changes later.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { cities, cityName } from '@/platform/worldMap/cities';
import type { WorldMapProps } from '@/platform/worldMap/types';
import { CheckRow } from '../CheckRow';
import { ownCities } from './ownCities';

/** The cities of the member's country, then those of the world, for phones without maps. */
export function CityList({ label, place, onMoved, style }: WorldMapProps) {
  const [chosen, choose] = useState(place);
  const [start] = useState(place);
  // Worked out once, so the rows keep their order while the list is shown. `ownCities` filters the
  // same array and returns the same objects, so the set drops their second occurrence; otherwise
  // they would be listed twice, with equal keys.
  const [offered] = useState(() => [...new Set([...ownCities(), ...cities])]);
  const follow = useEffectEvent(onMoved);
  useEffect(() => {
    if (!place || place === start) return;
    choose(place);
    follow(place);
  }, [place, start]);

  return (
    <FlatList
      role="radiogroup"
      aria-label={label}
      data={offered}
      keyExtractor={({ name }) => name}
      extraData={chosen}
      initialNumToRender={16}
      renderItem={({ item }) => (
        <CheckRow
          title={cityName(item, Strings.language)}
          isChosen={item === chosen}
          onPress={() => {
            choose(item);
            onMoved(item);
          }}
        />
      )}
      style={style}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  // The page's foot may cover its end.
  list: { paddingBottom: 200 },
});
