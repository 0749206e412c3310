import { StyleSheet, Text, View } from 'react-native';
import type { PharmacyFeature } from '@/api/routes/sideServices';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { Navigator } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { PagedListView } from '@/ui/PagedListView';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';
import { DistanceTag } from './components/DistanceTag';
import { StockSign } from './components/StockSign';
import { pharmacies } from './state/pharmacies';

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
  const { name = '', address, distance } = pharmacy.properties ?? {};
  const open = () =>
    navigator.push({
      screen: 'views.NearbyMaskProfileView',
      title: name,
      passProps: { item: pharmacy },
    });
  return (
    <Row onPress={open} style={styles.row}>
      <StockSign pharmacy={pharmacy.properties ?? {}} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
            {name}
          </Text>
          <DistanceTag metres={distance} />
        </View>
        <Text numberOfLines={2} style={textStyles.small}>
          {address}
        </Text>
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 76 },
  texts: { flex: 1, alignItems: 'flex-start' },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
});
