/*
 * Offers the ways to begin a match: the large button, the topic, a group, and the pills for the
 * filter. The parent hands in tickets and readiness, while the phase comes from MatchManager and
 * the features on offer from the user's configs. The button and the topic pill lead to go, which
 * starts with voice, but start may first divert to the filter dialog or the upgrade offer. The
 * plain variant shows fewer choices and skips that diversion. RecordPill decides for itself
 * whether it appears.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { getMatchWillReloadAtText } from '@/core/time/periodTexts';
import { MatchBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { StartButton } from '@/ui/StartButton';
import { centred, textStyles } from '@/ui/textStyles';
import { chooseGenderAndAge, offerUpgrade } from '../filter/choosePartner';
import { GenderPill } from '../filter/GenderPill';
import { isDefaultFilter } from '../filter/matchFilter';
import { MatchManager } from '../MatchManager';
import { startGroup, startText, startWithVoice, usualType } from '../state/start';
import { type Tickets, UNLIMITED } from '../state/useTickets';
import { Pill } from './Pill';
import { TicketRow } from './TicketRow';
import { TopicPill } from './TopicPill';
import { TrialRow } from './TrialRow';

interface StartAreaProps {
  navigator: Navigator;
  tickets: Tickets;
  /** A search can begin. */
  isReady: boolean;
  /** The season's theme has fewer options. */
  isPlain?: boolean;
  /** Adds a line on how partners are found. */
  hasHint: boolean;
  buttonClickEvent: (name: string) => void;
}

/** The start button, with the options of the next match. */
export function StartArea({
  navigator,
  tickets,
  isReady,
  isPlain,
  hasHint,
  buttonClickEvent,
}: StartAreaProps) {
  const { phase } = MatchManager.shareInstance().use();
  const user = useUser();
  // Comes after the hooks, so their order stays the same with and without a user. The code below
  // reads the user's fields unguarded.
  if (!user) return null;
  const { genderTicketConfig, groupChatConfig, matchTimeRestrictionConfig: trial } = user;
  const hasMatchPlan = Boolean(user.membership?.is_match_premium);
  const go = (type?: string) => startWithVoice(navigator, type);
  // Shared by both layouts, so that text, busy state and obstacle can't differ between them. Until
  // isReady is true, the connecting text is the obstacle.
  const lamp = {
    text: startText(),
    busy: phase === 'starting',
    obstacle: isReady ? undefined : Strings.connecting,
  };

  // Checks in this order: a set first_filter_flag opens the filter dialog whatever the ticket
  // count; then a member without the plan, out of filter tickets and with a changed filter gets
  // the upgrade offer; otherwise the search starts. With that changed filter, 0 tickets lead to
  // the offer and 3 to the search.
  function start() {
    buttonClickEvent(MatchBtn.Start);
    // UNLIMITED is ruled out before the comparison with 0, so an unlimited count never reads as
    // used up.
    const isOut = tickets.filter !== UNLIMITED && tickets.filter <= 0;
    if (genderTicketConfig?.enabled && genderTicketConfig.first_filter_flag)
      chooseGenderAndAge(navigator, tickets.filter);
    else if (genderTicketConfig?.enabled && isOut && !hasMatchPlan && !isDefaultFilter())
      offerUpgrade(navigator);
    else go(usualType());
  }
  function meetGroup() {
    buttonClickEvent(MatchBtn.StartGroupMatch);
    void startGroup(navigator);
  }

  const hint = hasHint && (
    <Text style={[textStyles.small, styles.hint]}>{Strings.matchIntroHint}</Text>
  );

  // The button calls go directly here, so neither the click event nor the ticket checks of start
  // run.
  if (isPlain)
    return (
      <View style={styles.area}>
        <StartButton {...lamp} onPress={() => go(usualType())} />
        <View style={styles.pills}>
          <TopicPill navigator={navigator} start={go} isForEverybody />
          <GenderPill navigator={navigator} />
        </View>
        {hint}
      </View>
    );
  // A member with the plan gets a ticket row without onPress, which disables it, and no trial row.
  return (
    <View style={styles.area}>
      <StartButton {...lamp} onPress={start} breathes={!user.matchIntentConfig?.enabled} />
      {user.enableMatchTicket && (
        <TicketRow
          count={tickets.match}
          text={
            tickets.willReloadAt
              ? getMatchWillReloadAtText(tickets.willReloadAt)
              : Strings.partyView_matchTicketHint
          }
          onPress={
            hasMatchPlan
              ? undefined
              : async () => (await catalog()).buyMatchTicketPremium(navigator)
          }
        />
      )}
      {!hasMatchPlan && trial?.enabled && trial.trial_ends_at && <TrialRow navigator={navigator} />}
      <View style={styles.pills}>
        <TopicPill
          navigator={navigator}
          start={go}
          onPress={() => buttonClickEvent(MatchBtn.StartMatchTopic)}
        />
        {groupChatConfig?.enabled && <Pill text={groupChatConfig.cta ?? ''} onPress={meetGroup} />}
        <GenderPill navigator={navigator} />
        {genderTicketConfig?.enabled && (
          <Pill
            icon="icon_filter"
            text={Strings.genderAgeFilter}
            onPress={() => chooseGenderAndAge(navigator, tickets.filter)}
          />
        )}
        <RecordPill navigator={navigator} />
      </View>
      {genderTicketConfig?.enabled && (
        <TicketRow count={tickets.filter} text={Strings.partyView_matchTicketGenderLimitHint} />
      )}
      {hint}
    </View>
  );
}

/** The matches so far; some members see all of them. */
function RecordPill({ navigator }: { navigator: Navigator }) {
  const { matchRestrictionConfig, enableMatchRecordBlur } = useUser() ?? {};
  // Full access wins over the blur flag: with both set, MatchAllHistoryView opens; with neither,
  // there is no pill.
  const hasAll = matchRestrictionConfig?.enabled;
  if (!hasAll && !enableMatchRecordBlur) return null;
  const title = Strings.matchHistoryView_title;
  const open = () =>
    navigator.push(
      hasAll
        ? { screen: 'views.MatchAllHistoryView', title }
        : {
            screen: 'views.MatchHistoryView',
            title,
            passProps: { viewFrom: 'match' },
          },
    );
  return <Pill icon="icon_record" text={title} onPress={open} />;
}

const { space } = getTheme();
const styles = StyleSheet.create({
  area: { alignItems: 'center', gap: space.m, padding: space.l },
  pills: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.s },
  hint: centred,
});
