/*
 * Lists the sign-in buttons and passes each press on to the function given by the opener. The
 * screen signs nobody in itself; it only shows a spinner until the opener reports back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { Spinner } from '@/ui/Spinner';
import { DuskScene } from '../components/DuskScene';
import { ProviderButton } from '../components/ProviderButton';
import type { SignInKind } from '../state/SignInKind';

/**
 * The order here is the order on the screen. iOS gets six buttons with Apple first, other
 * platforms get five.
 */
const kinds: readonly SignInKind[] = [
  ...(isIOS ? (['Apple'] as const) : []),
  'Line',
  'Google',
  'Mail',
  'Phone',
  'Signup',
];

/** Every way of signing in, for countries whose chooser shows only the usual ones. */
export default function SignInAllFunctionsView({
  signInButtonPressed,
}: ScreenProps<'views.SignInAllFunctionsView'>) {
  useScreenTracking('SignInAllFunctionsView');
  const [isBusy, setBusy] = useState(false);
  return (
    <DuskScene>
      <View style={styles.list}>
        {kinds.map((kind) => (
          <ProviderButton
            key={kind}
            kind={kind}
            inList
            onPress={() => {
              // Set before the call, so that a done called at once still has the last word and the
              // spinner goes.
              setBusy(true);
              signInButtonPressed(kind, () => setBusy(false));
            }}
          />
        ))}
      </View>
      {isBusy && (
        <View style={styles.busy}>
          <Spinner size={48} label={Strings.loading} />
        </View>
      )}
    </DuskScene>
  );
}

const { space } = getTheme();
/**
 * The busy layer covers the whole scene but takes no touches itself.
 */
const styles = StyleSheet.create({
  list: { gap: space.m, padding: space.xl },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
