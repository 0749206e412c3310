/*
 * Lists pharmacies from the shared paged list and opens one on a press. The list lives in a
 * module, not in this view, so its rows outlast the screen. Each row hands its whole pharmacy to
 * the profile screen, which therefore needs no request of its own for it.
 */
import { StyleSheet } from 'react-native';
import type { PharmacyFeature } from '@/api/routes/sideServices';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { Navigator } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { NamedRow } from '@/ui/NamedRow';
import { PagedListView } from '@/ui/PagedListView';
import { DistanceTag } from './components/DistanceTag';
import { StockSign } from './components/StockSign';
import { pharmacies } from './state/pharmacies';

/**
 * Stands in for an empty list. It names the location permission as a possible cause because
 * fetching the pharmacies starts with the member's location.
 */
const NONE = '暫時無法取得附近口罩資訊，請檢查您是否允許地理位置權限，或稍後再試';

/** How many masks the pharmacies nearby have left. */
export function NearbyMaskView({ navigator }: { navigator: Navigator }) {
  useScreenTracking('NearbyMaskView');
  return (
    <PagedListView
      list={pharmacies}
      draw={(pharmacy) => <PharmacyRow pharmacy={pharmacy} navigator={navigator} />}
      empty={<EmptyState picture="img_dialog_location" title={NONE} />}
    />
  );
}

interface PharmacyRowProps {
  pharmacy: PharmacyFeature;
  navigator: Navigator;
}

function PharmacyRow({ pharmacy, navigator }: PharmacyRowProps) {
  // All properties are optional in the type. A missing name becomes an empty string, which the row
  // and the title of the next screen both take, while a missing distance leaves the tag out.
  const { name = '', address, distance } = pharmacy.properties ?? {};
  const open = () =>
    navigator.push({
      screen: 'views.NearbyMaskProfileView',
      title: name,
      passProps: { item: pharmacy },
    });
  return (
    <NamedRow
      name={name}
      badges={<DistanceTag metres={distance} />}
      face={<StockSign pharmacy={pharmacy.properties ?? {}} />}
      detail={address}
      onPress={open}
      style={styles.row}
    />
  );
}

/**
 * The same least height as the member rows on the profile screen, so both lists keep an even
 * rhythm when a row has little text.
 */
const styles = StyleSheet.create({ row: { minHeight: 76 } });
