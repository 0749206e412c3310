/*
 * Opens a sheet, a slide-up sheet or a tooltip over a page of buttons. One `shown` value says
 * which panel is up, so there are never two at once, and undefined means none. The panels are
 * mounted only while shown, so each opening starts afresh.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { TabTooltip } from '@/live/video/components/TabTooltip';
import { Button } from '@/ui/Button';
import { ListRow } from '@/ui/ListRow';
import { Sheet } from '@/ui/panel/Sheet';
import { SlideUpSheet } from '@/ui/panel/SlideUpSheet';
import { textStyles } from '@/ui/textStyles';

type Shown = 'sheet' | 'overlay' | 'tooltip';

/**
 * Both sheets take these same elements, built once when the module loads. The gift's name is the
 * key, so names must differ.
 */
const rows = ['Lanterns', 'Paper boats', 'A cup of tea', 'Fireflies', 'A song'].map((gift) => (
  <ListRow key={gift} title={gift} onPress={() => {}} />
));

/** Panels over a screen. */
export default function Panels() {
  const [shown, setShown] = useState<Shown>();
  // Passed to both sheets, which have to call it to disappear, since their being mounted depends
  // on `shown` alone.
  const close = () => setShown(undefined);
  // The panels come after the ScrollView and outside it, so they lie over the buttons and don't
  // scroll with them.
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <Button text="Sheet" onPress={() => setShown('sheet')} />
        <Button text="Slide-up sheet" onPress={() => setShown('overlay')} />
        <Button text="Tooltip" onPress={() => setShown('tooltip')} />
      </ScrollView>
      {shown === 'sheet' && (
        <Sheet title="Sort by" close={close}>
          {rows}
        </Sheet>
      )}
      {shown === 'overlay' && (
        <SlideUpSheet close={close} titleComponent={<Text style={textStyles.strong}>Music</Text>}>
          {rows}
        </SlideUpSheet>
      )}
      {shown === 'tooltip' && (
        <TabTooltip
          text="Voice rooms are here"
          width={ww - 160}
          iconLength={8}
          alignTriangle="flex-start"
        />
      )}
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { padding: space.l, gap: space.m },
});
