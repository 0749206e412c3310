/*
 * Loads a streamer's knight and shares the one answer between the knight's details, the bid and
 * the list of former knights. KnightAmountAction chooses a price and passes it to the bid from
 * useBid, which gets done and reload to bring the page up to date afterwards. It needs no room, so
 * a screen outside one can use it by leaving out closePanel.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { equalMe } from '@/core/session/member';
import type { Id } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Loaded } from '@/ui/Loaded';
import { useBid } from '../state/useBid';
import { GuardianKnightHistories } from './GuardianKnightHistories';
import { KnightAmountAction } from './KnightAmountAction';
import { KnightUserInfo } from './KnightUserInfo';

export interface KnightHint {
  title: string;
  text: string;
}

interface GuardianKnightPageProps {
  navigator: Navigator;
  streamerId: Id;
  /** The number of former knights. */
  limit: number;
  /** Runs after a successful bid and at a term's end; without it the page reloads. */
  closePanel?: () => void;
  handleShowAppHint: (hint: KnightHint) => void;
  /** The knight's own controls, below their name. */
  children?: ReactNode;
}

/** A streamer's knight, the term left, and the bid to replace them. */
export function GuardianKnightPage({
  navigator,
  streamerId,
  limit,
  closePanel,
  handleShowAppHint,
  children,
}: GuardianKnightPageProps) {
  const reply = useReply(() =>
    ApiClient.sharedInstance().fetchRadioRoomKnightUserProfile({ user_id: streamerId, limit }),
  );
  const done = closePanel ?? reply.load;
  // The bid's state lives here, above Loaded, so isBusy doesn't depend on KnightAmountAction
  // staying mounted while the answer loads again.
  const { isBusy, bid } = useBid({
    navigator,
    streamerId,
    done,
    reload: reply.load,
    handleShowAppHint,
  });
  // On the streamer's own page equalMe matches their id, and the bid is left out. Missing
  // histories count as an empty list, for which GuardianKnightHistories draws nothing.
  return (
    <Loaded reply={reply}>
      {(info) => (
        <View style={styles.page}>
          <KnightUserInfo info={info} navigator={navigator} onTermEnd={done}>
            {children}
          </KnightUserInfo>
          {!equalMe({ id: streamerId }) && (
            <KnightAmountAction info={info} navigator={navigator} isBusy={isBusy} bid={bid} />
          )}
          <GuardianKnightHistories knights={info.knightHistories ?? []} navigator={navigator} />
          <Button
            tone="plain"
            text={Strings.guardian_knight_document_title}
            onPress={() =>
              navigator.push({
                screen: 'views.DocumentationPage',
                title: Strings.guardian_knight_document_title,
              })
            }
          />
        </View>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({ page: { gap: getTheme().space.l } });
