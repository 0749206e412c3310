import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { StatusText } from '@/platform/spoken';
import { Spinner } from '@/ui/Spinner';
import { textStyles } from '@/ui/textStyles';
import { useIsConnecting } from '../state/databaseOnline';

/** Even a slow phone is online by then at a start, so that no notice flashes by and moves the page. */
const PATIENCE_MS = 4000;

/** Says that what the page shows may be old. The page makes room for it above the tabs. */
export const ConnectingNotice = () => useIsConnecting() && <Notice />;

function Notice() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  if (!isLate) return null;
  return (
    <View style={styles.strip}>
      <Spinner size={14} color={getTheme().text.quiet} />
      <StatusText style={textStyles.small}>{Strings.connecting}</StatusText>
    </View>
  );
}

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingVertical: space.xs,
    backgroundColor: surface.raised,
  },
});
