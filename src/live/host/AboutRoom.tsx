/*
 * Fills a panel with the host's level, a row for each fact and, if the configuration has an event,
 * a row for that. The facts from useFacts bring their own text and action, so FactRow needs no
 * knowledge of what a press leads to.
 */
import { StyleSheet, Text, View } from 'react-native';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { SheetRows } from '@/ui/panel/SheetRow';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { HostLevel } from './components/HostLevel';
import { StreamerEventRankBadge } from './components/StreamerEventRankBadge';
import { type Fact, useFacts } from './state/useFacts';

/**
 * Merges this panel into the shared list of panels, which lets showPanel('aboutRoom', {}) pass the
 * type check. The empty record means that it takes no values of its own.
 */
declare module '../panels/createPanels' {
  interface RoomPanels {
    /** Facts about the room. */
    aboutRoom: Record<never, never>;
  }
}

export default function AboutRoom({ close }: PanelProps) {
  const facts = useFacts();
  // Read from the session while drawing, without a subscription, so a changed configuration shows
  // at the next redraw.
  const event = session.config?.show_rank_level;
  return (
    <PanelSheet title={Strings.aboutRoom} close={close}>
      <HostLevel />
      <SheetRows>
        {facts.map((fact) => (
          <FactRow key={fact.icon} fact={fact} close={close} />
        ))}
        {event && <StreamerEventRankBadge event={event} />}
      </SheetRows>
    </PanelSheet>
  );
}

function FactRow({ fact, close }: { fact: Fact; close: () => void }) {
  const { icon, color, name, value, open } = fact;
  // The panel closes first, so that this close can't affect what open brings up.
  function press() {
    close();
    open();
  }
  return (
    <Row onPress={press}>
      <Icon name={icon} color={color} />
      <View style={styles.words}>
        <Text style={textStyles.strong}>{name}</Text>
        {value && (
          <Text numberOfLines={2} style={textStyles.small}>
            {value}
          </Text>
        )}
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
