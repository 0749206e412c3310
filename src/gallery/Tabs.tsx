import { ScrollView, StyleSheet } from 'react-native';
import { tabIds } from '@/core/mainScreen/UserTabs';
import { getTheme } from '@/core/Theme';
import { TabIcon } from '@/main/components/TabIcon';

/** Every main tab's icon: as it stands, selected, the live tab with streamers on air, and the greeting. */
export default function Tabs() {
  return (
    <ScrollView contentContainerStyle={styles.grid}>
      {tabIds.flatMap((id) =>
        [false, true].map((selected) => (
          <TabIcon key={`${id} ${selected}`} id={id} selected={selected} />
        )),
      )}
      <TabIcon id="ollive" selected count={7} />
      <TabIcon id="ollive" selected count={150} />
      <TabIcon id="message" selected={false} greets />
    </ScrollView>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: space.l, gap: space.l },
});
