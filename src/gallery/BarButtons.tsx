/*
 * Lists navigation bar buttons in a scrolling page, each in a row with its name beside it. Two
 * sources feed the same Row: the imported barButtons map holds component types, rendered here
 * without props, and a local map holds finished elements for buttons that need props. The imported
 * ones come first.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { barButtons } from '@/ui/navbar/barButtons';
import CancelButton from '@/ui/navbar/CancelButton';
import GeneralButton from '@/ui/navbar/GeneralButton';
import MessengerHeaderButton from '@/ui/navbar/MessengerHeaderButton';
import ReportButton from '@/ui/navbar/ReportButton';
import { textStyles } from '@/ui/textStyles';

const friend = Object.assign(new User(), { name: 'Mina', gender: false, isAngel: true });

/** Everything that screens put into their navigation bars. */
export default function BarButtons({ navigator }: { navigator: Navigator }) {
  // Elements rather than component types, since each entry carries its own props and ReportButton
  // needs the navigator of this render. The key becomes the row's name: 'button.CancelButton'
  // shows as 'CancelButton', while 'a locked random chat' has no prefix to lose.
  const others = {
    'button.ReportButton': <ReportButton navigator={navigator} report={() => {}} />,
    'button.CancelButton': <CancelButton text="Skip" textColor="rgba(105, 101, 100, 1)" />,
    'button.GeneralButton': <GeneralButton buttonText="Events" icon={{ name: 'icon_next' }} />,
    'button.MessengerHeaderButton': <MessengerHeaderButton user={friend} />,
    'a locked random chat': <MessengerHeaderButton user={friend} isRandomTextRoom isRoomLocked />,
  };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {Object.entries(barButtons).map(([name, Button]) => (
        <Row key={name} name={name}>
          <Button />
        </Row>
      ))}
      {Object.entries(others).map(([name, button]) => (
        <Row key={name} name={name}>
          {button}
        </Row>
      ))}
    </ScrollView>
  );
}

const Row = ({ name, children }: { name: string; children: React.ReactNode }) => (
  <View style={styles.row}>
    <Text style={textStyles.small}>{name.replace('button.', '')}</Text>
    {children}
  </View>
);

/**
 * Read by Row and BarButtons only when they render, which is after the module has finished
 * loading, so standing below them is fine.
 */
const { space, surface } = getTheme();
const styles = StyleSheet.create({
  page: { padding: space.l },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surface.line,
  },
});
