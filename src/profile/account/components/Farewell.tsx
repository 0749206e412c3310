import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { DeletionReason } from '@/auth/AuthHelper';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { BAR_HEIGHT } from '@/platform/navigator/NavBar';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { LateOverlay } from '@/ui/LateOverlay';
import { SceneContainer } from '@/ui/SceneContainer';
import { type DeleteAccount, type LastWarning, useDeletion } from '../state/useDeletion';
import { Foot } from './Foot';

interface FarewellProps {
  navigator: Navigator;
  deleteAccount: DeleteAccount;
  /** Without one the member gets no further. */
  reason?: DeletionReason;
  warning?: LastWarning;
  children: ReactNode;
}

/** Facebook takes its time with accounts that are gone. */
const aboutFacebook: LastWarning = {
  title: Strings.starPersonalView_deleteFbAttention,
  message: Strings.starPersonalView_deleteAccountFbMessage,
};

/** A page on which the member says why they leave, above the button that does it. */
export function Farewell({
  navigator,
  deleteAccount,
  reason,
  warning = aboutFacebook,
  children,
}: FarewellProps) {
  const { top } = useSafeAreaInsets();
  const { isDeleting, ask } = useDeletion(deleteAccount, warning, navigator);
  return (
    <SceneContainer>
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={top + BAR_HEIGHT}
        style={styles.screen}
      >
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
          {children}
        </ScrollView>
        <Foot>
          <Button
            tone="danger"
            text={Strings.sendDelete}
            disabled={!reason}
            onPress={() => reason && void ask(reason)}
            style={styles.button}
            textStyle={styles.words}
          />
        </Foot>
      </KeyboardAvoidingView>
      {isDeleting && <LateOverlay />}
    </SceneContainer>
  );
}

const { solid, space } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { paddingVertical: space.s },
  button: { backgroundColor: solid.red },
  words: { color: 'white' },
});
