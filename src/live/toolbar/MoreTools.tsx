/*
 * Lists the tools left over from the toolbar as rows of a sheet. It receives only names and looks
 * up the icon, label and action of each with useTools, so a row does the same as the button in the
 * toolbar would.
 */
import { Image, StyleSheet } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { SheetRow, SheetRows } from '@/ui/panel/SheetRow';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { type ToolName, useTools } from './state/useTools';

declare module '../panels/createPanels' {
  interface RoomPanels {
    /** The tools that don't fit into the row. */
    more: { names: readonly ToolName[] };
  }
}

export default function MoreTools({ names, close }: { names: readonly ToolName[] } & PanelProps) {
  const tools = useTools();
  return (
    <PanelSheet title={Strings.more} close={close}>
      <SheetRows>
        {names.map((name) => {
          // A tool has an icon or an image; the icon wins if both are set.
          const { icon, image, label, press } = tools[name];
          return (
            <SheetRow
              key={name}
              text={label}
              leading={
                icon ? <Icon name={icon} /> : image && <Image source={image} style={styles.image} />
              }
              onPress={() => {
                // Closing comes first, so that a panel opened by the tool isn't closed again right
                // after.
                close();
                press();
              }}
            />
          );
        })}
      </SheetRows>
    </PanelSheet>
  );
}

const styles = StyleSheet.create({ image: { width: 24, height: 24 } });
