/*
 * Pages through the pending matches and sends the member's yes or no, with several purchase checks
 * in between. Rows, user flags and the match plan together decide whether the list is masked; a
 * remote setting then chooses between a masked list and a full replacement page. Answering and
 * opening a profile have separate checks of their own. After an answer the list is corrected in
 * place instead of being loaded again.
 */
import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { EventTracker } from '@/core/tracking/EventTracker';
import { MatchHistory } from '@/core/tracking/TrackingEvents';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Mate } from '@/models/Mate';
import type { ScreenProps } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Alerts } from '@/ui/dialogs/Alerts';
import { openProfile } from '@/ui/members/openProfile';
import { SceneContainer } from '@/ui/SceneContainer';
import { MateListView } from '../components/MateListView';
import { MateAction, MateNews, MateRow } from '../components/MateRow';
import { MembersOnly, UpgradeBand } from '../components/MembersOnly';

const { Undecided, Waiting, Notmatch, Success } = Mate.MatchState;
const news: { readonly [state: number]: string } = {
  [Waiting]: Strings.matchHistoryView_waiting,
  [Notmatch]: Strings.matchHistoryView_notMatch,
  [Success]: Strings.matchHistoryView_match,
};

type Decision = 'yes' | 'no';

/** The matches that the member can still answer. */
export default function MatchHistoryView({
  navigator,
  viewFrom,
}: ScreenProps<'views.MatchHistoryView'>) {
  const user = useUser();
  const { buttonClickEvent } = useScreenTracking('MatchHistoryView');
  // Kept in state so that the loaded pages survive renders, for example when `deciding` changes.
  const [list] = useState(() =>
    createPagedList<Mate>({
      fetch: (page) => ApiClient.sharedInstance().fetchPendingMates(page),
      keyOf: ({ id }) => id,
    }),
  );
  const { rows } = list.use();
  const hasRows = rows.length > 0;
  const hasMatchPlan = Boolean(user?.membership?.is_match_premium);
  // An empty list is not masked: with the blur flag set and no plan, 3 rows give true and 0 rows
  // give false. The mask can therefore first appear when the first page arrives.
  const isMasked = hasRows && Boolean(user?.enableMatchRecordBlur) && !hasMatchPlan;
  const hasProfiles = RemoteConfigManager.sharedInstance().isMatchRecordWithProfileEnable();
  /** The answer being sent. */
  const [deciding, setDeciding] = useState<{ mate: Mate; decision: Decision }>();
  // Any origin other than 'match', a missing one included, counts as 'tool_box'.
  useEffect(() => {
    const tag = viewFrom === 'match' ? 'main_button' : 'tool_box';
    EventTracker.trackEvent(MatchHistory.Show, { tag });
  }, [viewFrom]);

  const upgrade = () =>
    new PurchaseController(navigator).showIntro('match_premium', {
      introBtnEvent: {
        btnName: PurchaseIntroBtn.MatchHistories,
        btnFeature: PurchaseIntroFeature.Match,
      },
      initIntroIndex: 'MatchRecord',
    });

  // One `once` serves both buttons of all rows, so yes and no go through the same gate.
  const { once } = useOneAtATime();
  async function decide(mate: Mate, decision: Decision) {
    // Tracked before the plan is checked, so taps that end in the purchase intro are counted too.
    EventTracker.trackEvent(MatchHistory.ClickDecision, { decision, id: mate.id });
    // Without a match plan the intro opens and nothing is sent. A user whose `gender` is falsy
    // passes this check whatever the plan.
    if (user?.gender && !hasMatchPlan) {
      const kind = user.membership?.is_star_premium ? 'premium' : 'match_premium';
      void new PurchaseController(navigator).showIntro(kind);
      return;
    }
    // Set after the plan check, so a tap that leads to the intro leaves no button busy.
    setDeciding({ mate, decision });
    try {
      const decided = await ApiClient.sharedInstance().decideMate(mate.id ?? 0, decision);
      // A no takes the row away whatever the reply holds. A yes stores the returned match, which
      // may have a new state; a reply without an id leaves the list as it was.
      if (decision === 'no') list.remove(mate.id);
      else if (decided.id) list.put(decided);
    } catch (error) {
      Alerts.failure(error);
    } finally {
      setDeciding(undefined);
    }
  }

  function open({ other }: Mate) {
    // This asks for another membership flag than answering does, so a member with a match plan may
    // answer and still be sent to the intro here.
    if (!user?.membership?.is_premium_aurix) {
      void new PurchaseController(navigator).showIntro('premium_aurix', {
        introBtnEvent: {
          btnName: PurchaseIntroBtn.MatchHistoriesListBuy,
          btnFeature: PurchaseIntroFeature.MatchHistoriesUpgrade,
        },
        initIntroIndex: 'MatchRecord',
      });
      return;
    }
    if (other?.id) openProfile(other, navigator, { viewFrom: 'match_history' });
  }

  function statusOf(mate: Mate) {
    const { matchState = 0 } = mate;
    // The mask comes first, so a masked row reveals neither its state nor the answer buttons.
    if (isMasked)
      return (
        <MateAction
          icon="icon_heart"
          label={Strings.matchHistoryView_findYourChatmate}
          onPress={upgrade}
        />
      );
    if (matchState !== Undecided) return <MateNews text={news[matchState] ?? ''} />;
    // Compares the object and the decision: a no for one row makes its quiet button busy, not the
    // heart beside it. The comparison is by identity, so `decide` must get the very object that
    // the row draws.
    const isDeciding = (decision: Decision) =>
      deciding?.mate === mate && deciding.decision === decision;
    return (
      <>
        <MateAction
          isQuiet
          busy={isDeciding('no')}
          icon="icon_close"
          label={Strings.matchView_reject}
          onPress={() => void once(() => decide(mate, 'no'))}
        />
        <MateAction
          icon="icon_heart"
          busy={isDeciding('yes')}
          label={Strings.dialogTemplates_forumCreateHintAgree}
          onPress={() => void once(() => decide(mate, 'yes'))}
        />
      </>
    );
  }

  // Stands below all hooks, since `isMasked` can change between renders and React needs the same
  // hooks in the same order.
  if (isMasked && !hasProfiles)
    return <MembersOnly upgrade={upgrade} buttonClickEvent={buttonClickEvent} />;
  // In a masked list a press on a row leads to the upgrade and does not reach `open`.
  return (
    <SceneContainer>
      <MateListView
        list={list}
        navigator={navigator}
        draw={(mate) => (
          <MateRow
            mate={mate}
            isMasked={isMasked}
            onPress={() => (isMasked ? upgrade() : open(mate))}
          >
            {statusOf(mate)}
          </MateRow>
        )}
      />
      {isMasked && <UpgradeBand upgrade={upgrade} />}
    </SceneContainer>
  );
}
