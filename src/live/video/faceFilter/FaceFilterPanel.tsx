/*
 * Shows the face filter modules as tabs over one page for each of them. The panel holds the single
 * record of settings, hands it to the pages and takes the changed one back, so that a change made
 * on one page is seen by the others.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { PillTabs } from '@/ui/PillTabs';
import { SlideUpSheet } from '@/ui/panel/SlideUpSheet';
import type { PanelProps } from '../../panels/createPanels';
import { FaceFilterModulePage } from './components/FaceFilterModulePage';
import { type FaceFilterRecord, syncFaceFilterSetting } from './settings';
import { FUModuleItems } from './state/modules';

declare module '../../panels/createPanels' {
  interface RoomPanels {
    /** The host's face filters. */
    faceFilter: Record<never, never>;
  }
}

/** Lets hosts change their face filters. The video above stays bright to show the result. */
export default function FaceFilterPanel({ close }: PanelProps) {
  // An index into `FUModuleItems`. Titles and pages are both mapped from that list, so their order
  // agrees.
  const [page, setPage] = useState(0);
  // Undefined until the settings have loaded. No page is drawn before that, and the minimum height
  // keeps the sheet from starting out flat.
  const [record, setRecord] = useState<FaceFilterRecord>();
  useEffect(() => {
    void syncFaceFilterSetting({ shouldUpdateFaceFilter: false }).then(setRecord);
  }, []);
  return (
    <SlideUpSheet
      mask={false}
      close={close}
      titleComponent={
        <PillTabs
          titles={FUModuleItems.map(({ title }) => Strings[title])}
          page={page}
          onChange={setPage}
        />
      }
    >
      <View style={styles.pages}>
        {record &&
          FUModuleItems.map(({ key }, place) => (
            // Hidden pages keep their choice.
            <View key={key} style={place !== page && styles.hidden}>
              <FaceFilterModulePage module={key} record={record} onChange={setRecord} />
            </View>
          ))}
      </View>
    </SlideUpSheet>
  );
}

const styles = StyleSheet.create({
  pages: { minHeight: 140, marginHorizontal: -getTheme().space.l },
  hidden: { display: 'none' },
});
