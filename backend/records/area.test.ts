/** @jest-environment node */

import { cities } from '@/platform/worldMap/cities';
import { areaRecord } from './area';

it('names every great city where its pin stands, also in harbours that the atlas takes for sea', () => {
  const nameless = cities.filter(
    ({ latitude, longitude }) => !areaRecord(latitude, longitude, 'en')?.country,
  );
  // Comparing names instead of a count makes a failure list the very cities that lack a country.
  expect(nameless.map(({ name }) => name)).toEqual([]);
  expect(areaRecord(40.71, -74.01, 'en')).toMatchObject({
    locality: 'New York',
    country: 'United States',
  });
  expect(areaRecord(37.57, 126.98, 'ko-KR')).toMatchObject({
    locality: '서울',
    country: '대한민국',
  });
  // Open sea: within no border and not within 10 km of a city, so there is no record.
  expect(areaRecord(40.3, -70, 'en')).toBeUndefined();
});
