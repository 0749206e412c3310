import { useState } from 'react';
import { Modal, ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme, hh, ww } from '@/core/Theme';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { ListRow } from '@/ui/ListRow';
import { BottomPanel } from '@/ui/panel/BottomPanel';
import { BottomSheet } from '@/ui/panel/BottomSheet';
import { PanelStatus } from '@/ui/panel/PanelStatus';
import { Sheet } from '@/ui/panel/Sheet';
import { SlideUpSheet } from '@/ui/panel/SlideUpSheet';
import { SweetPopup } from '@/ui/panel/SweetPopup';
import { TabTooltip } from '@/ui/panel/TabTooltip';
import { textStyles } from '@/ui/textStyles';

type Shown = 'panel' | 'filter' | 'sheet' | 'options' | 'popup' | 'tooltip';

const rows = ['Lanterns', 'Paper boats', 'A cup of tea', 'Fireflies', 'A song'].map((gift) => (
  <ListRow key={gift} title={gift} onPress={() => {}} />
));

/** What lies over a screen. Add `?phone=ios` to drag the panel. */
export default function Panels() {
  const [shown, setShown] = useState<Shown>();
  const [chosen, setChosen] = useState('');
  const close = () => setShown(undefined);
  const isOpen = shown === 'panel';
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <Button text="Bottom panel" onPress={() => setShown('panel')} />
        <Button text="Sheet" onPress={() => setShown('filter')} />
        <Button text="Slide-up sheet" onPress={() => setShown('sheet')} />
        <Button text="Options" onPress={() => setShown('options')} />
        <Button text="Popup" onPress={() => setShown('popup')} />
        <Button text="Tooltip" onPress={() => setShown('tooltip')} />
        <Text style={textStyles.small}>{chosen}</Text>
      </ScrollView>
      <BottomPanel
        snapTo={isOpen ? PanelStatus.Show : PanelStatus.Dismiss}
        pointerEvents={isOpen ? 'auto' : 'box-none'}
        maxBottomHeight={hh - 420}
        bottomHeight={hh}
        closeButton={{ onPress: close }}
        onSnap={(place) => place === PanelStatus.Dismiss && close()}
        title="Send a gift"
        desc="It shows up in the room"
        countDownSubTitle
      >
        {rows}
      </BottomPanel>
      {shown === 'filter' && (
        <Sheet title="Sort by" close={close}>
          {rows}
        </Sheet>
      )}
      {shown === 'sheet' && (
        <SlideUpSheet close={close} titleComponent={<Text style={textStyles.strong}>Music</Text>}>
          {rows}
        </SlideUpSheet>
      )}
      <Modal transparent animationType="fade" visible={shown === 'options'}>
        <BottomSheet
          title="Sort by"
          options={['New', 'Hot', 'Follow']}
          selected={(index) => {
            setChosen(`Option ${index}`);
            close();
          }}
          close={close}
        />
      </Modal>
      <SweetPopup show={shown === 'popup'} touchOverlay={close}>
        <Card style={styles.popup}>
          <Text style={textStyles.title}>It is a match</Text>
          <Button text="Nice" onPress={close} />
        </Card>
      </SweetPopup>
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
  popup: { width: 280, gap: space.l },
});
