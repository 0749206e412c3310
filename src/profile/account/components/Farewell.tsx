/*
 * Lays out a page of leaving: children that scroll, a delete button that stays below them, and an
 * overlay while the deletion runs. The screen around it owns the reason and passes it in. A press
 * hands that reason to useDeletion, which asks the final question and then calls deleteAccount.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { DeletionReason } from '@/auth/AuthHelper';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { LateOverlay } from '@/ui/LateOverlay';
import { SceneContainer } from '@/ui/SceneContainer';
import { type DeleteAccount, type LastWarning, useDeletion } from '../state/useDeletion';
import { Foot } from './Foot';

interface FarewellProps {
  navigator: Navigator;
  deleteAccount: DeleteAccount;
  /** Without a reason the button is disabled. */
  reason?: DeletionReason;
  /**
   * The text of the final question. A page that passes none gets the one about Facebook.
   */
  warning?: LastWarning;
  children: ReactNode;
}

/** Facebook removes a deleted account later. */
const aboutFacebook: LastWarning = {
  title: Strings.starPersonalView_deleteFbAttention,
  message: Strings.starPersonalView_deleteAccountFbMessage,
};

/** A page for the reason of leaving, above the delete button. */
export function Farewell({
  navigator,
  deleteAccount,
  reason,
  warning = aboutFacebook,
  children,
}: FarewellProps) {
  // The flag turns true after the member has confirmed, so the overlay does not cover the
  // question.
  const { isDeleting, ask } = useDeletion(deleteAccount, warning, navigator);
  return (
    <SceneContainer>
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
      {isDeleting && <LateOverlay />}
    </SceneContainer>
  );
}

const { solid, space } = getTheme();
const styles = StyleSheet.create({
  page: { paddingVertical: space.s },
  button: { backgroundColor: solid.red },
  words: { color: 'white' },
});
