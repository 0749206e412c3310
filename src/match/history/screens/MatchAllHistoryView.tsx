/*
 * Pages through all matches that have not succeeded and lets the member invite from a row or from
 * the profile preview. Both ways report the new state through `take`, which updates the row in the
 * paged list. They also share one busy mark, so the row shows an invitation in progress wherever
 * it was started.
 */
import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { showModalDetect } from '@/core/navigation';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { MatchHistory } from '@/core/tracking/TrackingEvents';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { Mate } from '@/models/Mate';
import type { ScreenProps } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { MateListView } from '../components/MateListView';
import { MateAction, MateNews, MateRow } from '../components/MateRow';
import { useInvitation } from '../state/useInvitation';

const { Undecided, Waiting, Notmatch, Success } = Mate.MatchState;
const news: { readonly [state: number]: string } = {
  [Waiting]: Strings.matchAllHistory_waiting,
  // Nobody is told that they were turned down.
  [Notmatch]: Strings.matchAllHistory_waiting,
  [Success]: Strings.matchHistoryView_match,
};

/** All matches without a friendship, where friendship costs cans. */
export default function MatchAllHistoryView({
  navigator,
}: ScreenProps<'views.MatchAllHistoryView'>) {
  useScreenTracking('MatchAllHistoryView');
  // The initializer creates the list once for this screen; a new list on a later render would lose
  // the pages already loaded.
  const [list] = useState(() =>
    createPagedList<Mate>({
      fetch: (page) => ApiClient.sharedInstance().fetchAllMates(page),
      keyOf: ({ id }) => id,
      shows: ({ matchState }) => matchState !== Success,
    }),
  );
  const [previewId, setPreviewId] = useState<Id>();
  // Hands over the state alone, so an answer that lacks the partner's data cannot bring that gap
  // into the row.
  const take = ({ id, matchState }: Mate) => list.update(id, { matchState });
  // The default applies while the hook itself sends nothing. If the preview reports match 7 as
  // sending, `sendingId` is 7 here; an invitation started from a row takes precedence.
  const { invite, sendingId = previewId, celebration } = useInvitation({ navigator, onSent: take });
  useEffect(() => EventTracker.trackEvent(MatchHistory.Show), []);

  // The preview lies above this list, so it gets callbacks instead of a result: `updateRow` for
  // the new state and `loading` for the busy mark.
  const open = (mate: Mate) =>
    showModalDetect(navigator, {
      screen: 'views.ProfilePreview',
      passProps: {
        userId: mate.other?.id ?? 0,
        mateId: mate.id ?? 0,
        invitationSent: mate.matchState !== Undecided,
        updateRow: take,
        // Any end of sending clears the mark, since the preview names no match when it reports.
        loading: (isSending) => setPreviewId(isSending ? mate.id : undefined),
      },
      navigatorStyle: { navBarHidden: true, disabledBackGesture: true },
    });

  return (
    <SceneContainer>
      <MateListView
        list={list}
        navigator={navigator}
        draw={(mate) => {
          const { id = 0, matchState = 0 } = mate;
          const isSending = sameId(sendingId, id);
          // A row that is sending loses its press handler, so no preview can be opened for it in
          // the meantime. States other than Undecided show a text, which is blank where `news` has
          // no entry.
          return (
            <MateRow mate={mate} isVeiled onPress={isSending ? undefined : () => open(mate)}>
              {matchState === Undecided ? (
                <MateAction
                  icon="icon_heart"
                  label={Strings.profilePreview_cta}
                  busy={isSending}
                  onPress={() => invite(id)}
                />
              ) : (
                <MateNews text={news[matchState] ?? ''} />
              )}
            </MateRow>
          );
        }}
      />
      {celebration}
    </SceneContainer>
  );
}
