/*
 * Shows one pharmacy from the item it was opened with: a map picture, the stock for adults and
 * children, contact facts, and members nearby. The item supplies all of the pharmacy's data, and
 * only the section of members makes a request. Presses on the map or address open the map app and
 * a press on the phone number opens the phone app, each after being reported through the screen's
 * click callback, which the section of members shares.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { openMapApp, openPhoneApp } from '@/core/otherApps';
import { streetMapAddress } from '@/core/streetMap';
import { getTheme, ww } from '@/core/Theme';
import { getTimePeriodText } from '@/core/time/periodTexts';
import { NearbyMaskBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { ScreenProps } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { DistanceTag } from '../components/DistanceTag';
import { Fact } from '../components/Fact';
import { PeopleNearby } from '../components/PeopleNearby';

/**
 * Passed to streetMapAddress with the position, so it sets how much of the surroundings the map
 * picture covers.
 */
const ZOOM = 17;
const REMARK = '口罩數量以藥局實際存量為主，線上查詢之數量僅供參考。';

/** One pharmacy: where it is, what it has left, and who is nearby to ask. */
export default function NearbyMaskProfileView({
  item: { properties = {}, geometry },
  navigator,
}: ScreenProps<'views.NearbyMaskProfileView'>) {
  const { buttonClickEvent } = useScreenTracking('NearbyMaskProfileView');
  const { name, address, phone, distance, updated, note, custom_note } = properties;
  // The coordinates come with the longitude first, as in GeoJSON, while the map helpers below take
  // the latitude first. Swapping either order would put the mark in a different place.
  const [lon, lat] = geometry?.coordinates ?? [];
  // Compares with undefined instead of testing for truth, because 0 is a valid latitude and
  // longitude.
  const isKnown = lat !== undefined && lon !== undefined;

  // The guard repeats what the markup already ensures by leaving out the map and the address's
  // press handler; it also narrows both numbers for openMapApp.
  function openMap() {
    if (!isKnown) return;
    buttonClickEvent(NearbyMaskBtn.OpenMap);
    openMapApp(lat, lon);
  }
  // The empty default is there for the type: the row that calls this is drawn only when phone has
  // text.
  function call() {
    buttonClickEvent(NearbyMaskBtn.CallStore);
    openPhoneApp(phone ?? '');
  }
  // Parts without data fall away one by one: no position removes the map, and each fact without a
  // text removes its own row. An address without a position is still shown, but gets no handler.
  // The two notes are separate facts and can appear together.
  return (
    <ScrollView style={styles.screen}>
      {isKnown && (
        <Tappable aria-label={address} onPress={openMap} style={styles.map}>
          <Image source={{ uri: streetMapAddress(lat, lon, ZOOM) }} style={styles.streets} />
          <Image source={ImageAssets.img_location_mark} style={styles.mark} />
        </Tappable>
      )}
      <View style={styles.head}>
        <View style={styles.line}>
          <Text selectable style={[textStyles.title, styles.name]}>
            {name}
          </Text>
          <DistanceTag metres={distance} />
        </View>
        <View style={styles.line}>
          <Stock masks={properties.mask_adult} text="成人口罩" />
          <Stock masks={properties.mask_child} text="兒童口罩" />
        </View>
      </View>
      <Fact icon="icon_locate" text={address} onPress={isKnown ? openMap : undefined} />
      <Fact icon="icon_call" text={phone} onPress={call} />
      <Fact icon="icon_info" text={custom_note} />
      <Fact icon="icon_info" text={note} />
      <Text style={[textStyles.caption, styles.remark]}>
        {updated && `最後更新：${getTimePeriodText(updated)}\n`}
        {REMARK}
      </Text>
      <PeopleNearby navigator={navigator} buttonClickEvent={buttonClickEvent} />
    </ScrollView>
  );
}

/**
 * A count that is missing reads 0, the same as a pharmacy that has run out. This agrees with
 * stockSign, which also takes missing counts as zero.
 */
const Stock = ({ masks = 0, text }: { masks?: number; text: string }) => (
  <View style={styles.stock}>
    <Text style={textStyles.large}>{masks}</Text>
    <Text style={textStyles.small}>{text}</Text>
  </View>
);

const { space, surface, radius } = getTheme();
/**
 * The mark's size and its lift both follow from this number. At 70 the bottom margin is 56, and
 * because the map centres its content, the margin raises the mark by half of that, 28.
 */
const MARK = 70;
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: surface.ground },
  map: { width: '100%', height: 0.64 * ww, alignItems: 'center', justifyContent: 'center' },
  streets: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  // Its tip, at the lower edge, is on the place.
  mark: { width: MARK, height: MARK, marginBottom: 0.8 * MARK },
  head: { gap: space.m, padding: space.l },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flexShrink: 1 },
  stock: {
    flex: 1,
    alignItems: 'center',
    padding: space.m,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  remark: { padding: space.l },
});
