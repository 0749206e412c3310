/*
 * Shows the dialog in which a member claims the pearls of the day and, where the member's settings
 * offer it, watches videos for more. `showDailyMission` builds the dialog and hands its `answer`
 * to the component as `close`, while `useDailyMission` makes the claims and holds the state from
 * which labels, tones and disabled buttons follow. Without videos the result of the claim closes
 * the dialog; with them it stays open and tells the result itself. The help page takes the
 * dialog's place, and when it finishes the dialog is built again with the state of the claim
 * carried over.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Mission } from '@/api/routes/rewards';
import { EventBus } from '@/core/EventBus';
import { isKOLanguage, isZHLanguage } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { usePassing } from '@/core/usePassing';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { StatusText } from '@/platform/spoken';
import { Button } from '@/ui/Button';
import { Content, Words } from '@/ui/dialogs/catalog/Content';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { useDailyMission } from '../state/useDailyMission';

/**
 * How long the earned text is to stand in place of the claim button, where the dialog stays open.
 */
const HINT_MS = 3_000;

/**
 * What the caller hears of the claim. `onEarned` is called just where no videos are offered, since
 * otherwise the dialog shows the text itself; `onFailed` is called in both cases. Results of
 * videos reach neither.
 */
interface Outcome {
  /** The pearls are there. */
  onEarned: (text: string) => void;
  /** They could not be had now. */
  onFailed: () => void;
}

interface DailyMissionProps extends Outcome {
  mission: Mission;
  /**
   * Carried through the help page, so that a mission claimed before it is not offered as unclaimed
   * afterwards.
   */
  wasClaimed: boolean;
  /** Videos bring more pearls. Where they are offered, the dialog stays after the claim. */
  hasVideos: boolean;
  /**
   * Whatever must follow the dialog goes into `react`, such as the notice of the pearls or the
   * help page, instead of being run beside the call.
   */
  close: (react?: () => void) => void;
  /** The member wants to know what the pearls are for, and comes back here. */
  explain: (isClaimed: boolean) => void;
}

/** The pearls of this day, for coming every day. */
function DailyMission(props: DailyMissionProps) {
  const { mission, wasClaimed, hasVideos, close, onEarned, onFailed, explain } = props;
  // While `earned` holds a text it replaces the claim button; once it has passed, the button is
  // drawn again from `day`.
  const [earned, tellEarned] = usePassing<string>();
  // `pearls` is undefined when the claim brought nothing to tell, as when the service answers
  // without success. The text is then undefined too, and both branches below stay silent.
  const day = useDailyMission(mission, wasClaimed, {
    onClaimed(pearls) {
      const text =
        pearls === undefined
          ? undefined
          : Strings.formatString(Strings.dailyMission_pearls_earned, pearls);
      // Closes even without a text, or a member whose claim brought nothing would be left in a
      // dialog that has no cross. With videos and no text, nothing happens here.
      if (!hasVideos) close(() => text && onEarned(text));
      else if (text) tellEarned(text, HINT_MS);
    },
    // The caller is told first, in either kind of dialog. Where videos are offered the dialog
    // stays, so the member can try again in it.
    onFailed() {
      onFailed();
      if (!hasVideos) close();
    },
  });
  // A mission without rewards still draws: no pictures, and day 1 as the heading.
  const { rewards = [] } = mission;

  // One button at a time is the prominent one: the claim until it is made, then the video. Rewards
  // are keyed by type and name, so two that share both would clash. The reward of a video comes
  // last because it has to lie over everything before it.
  return (
    <Content style={styles.content}>
      <Text role="heading" style={[textStyles.title, styles.title]}>
        {Strings.dailyMission_login_title}
      </Text>
      <Text style={textStyles.display}>{dayName(rewards[0]?.day ?? 1)}</Text>
      <View style={styles.rewards}>
        {rewards.map(({ reward_type, reward_info: { amount = 0, name = '' } = {} }) => (
          <View key={`${reward_type} ${name}`} style={styles.reward}>
            <Image source={ImageAssets.mission_pearls} style={styles.pearls} />
            <Text style={styles.amount}>{`+${amount} ${name}`}</Text>
          </View>
        ))}
      </View>
      <Words style={textStyles.small}>{Strings.dailyMission_login_desc}</Words>
      <View style={styles.buttons}>
        {earned ? (
          <StatusText style={[styles.amount, styles.earned]}>{earned}</StatusText>
        ) : (
          <Button
            text={day.isClaimed ? Strings.dailyMission_claimed : Strings.dailyMission_claim}
            tone={day.isClaimed ? 'quiet' : 'primary'}
            disabled={day.isClaimed}
            onPress={day.claim}
          />
        )}
        {hasVideos && (
          <Button
            text={videoOffer(day.videoPearls)}
            icon="icon_video"
            tone={day.isClaimed ? 'primary' : 'quiet'}
            busy={day.isWatching}
            onPress={day.watch}
          />
        )}
        <Button
          tone="plain"
          text={Strings.dailyMission_pearls_help}
          // The answer to the claim closes this dialog, or says that it has to be made again.
          disabled={day.isClaiming}
          onPress={() => close(() => explain(day.isClaimed))}
          textStyle={styles.help}
        />
      </View>
      {day.isVideoPaid && <VideoReward pearls={day.videoPearls} onSeen={day.seeReward} />}
    </Content>
  );
}

/** Parts a number from Latin letters. */
const dayName = (day: number) =>
  Strings.formatString(Strings.dailyMission_day, day).replace(/(\d)(?=[A-Za-z])/, '$1 ');

/** English leaves no room around the number. */
const videoOffer = (pearls: number) =>
  Strings.formatString(Strings.dailyMission_pearls_ad_earned, commafy(pearls)).replace(
    /([a-z])([\d,]+)([a-z])/,
    '$1 $2 $3',
  );

/**
 * Fills the dialog's content with a background of its own, so the buttons beneath cannot be seen
 * until the member presses this one. `onSeen` has to clear `isVideoPaid`, on which the drawing
 * depends.
 */
const VideoReward = ({ pearls, onSeen }: { pearls: number; onSeen: () => void }) => (
  <View style={styles.received}>
    <Image source={ImageAssets.mission_pearls} style={styles.pearls} />
    <StatusText style={textStyles.large}>
      {Strings.formatString(Strings.dailyMission_pearls_gotPearls, commafy(pearls))}
    </StatusText>
    <Button text={Strings.got_it} onPress={onSeen} style={styles.seen} />
  </View>
);

/**
 * Chinese is asked first, then Korean; every other language gets the English page.
 */
function helpPage(): string {
  const page = isZHLanguage()
    ? 'olpearl_tw/olpearl_tw_p1'
    : isKOLanguage()
      ? 'olpearl_kr/olpearl_kr'
      : 'olpearl_en/olpearl_en';
  return `${settings.EVENT_PAGE_DOMAIN}/${page}.html`;
}

/**
 * Runs as the dialog's `onClose` and takes no account of how the claim went.
 */
const askForRating = () => EventBus.emit('ActivityEnded', 'live_claimpearls');

/**
 * Opens the dialog for the first time when `wasClaimed` is left out, and again after the help page
 * when it is true or false. Mission and outcome are passed on unchanged, so a claim made after the
 * detour still reports to the first caller.
 */
export function showDailyMission(
  navigator: Navigator,
  mission: Mission,
  outcome: Outcome,
  /** Known only when the dialog comes again. */
  wasClaimed?: boolean,
): void {
  // Read once for each opening and used for both the cross and the content, so the two cannot
  // disagree. A missing member or setting counts as no videos.
  const hasVideos = Boolean(
    session.user?.loginMissionEnabledConfig?.advertise_redeem_pearl_enabled,
  );
  const explain = (isClaimed: boolean) =>
    navigator.push({
      screen: 'views.BrowserView',
      passProps: {
        title: Strings.dailyMission_pearls_help,
        url: helpPage(),
        webMessage: false,
        // `isClaimed` is a definite true or false here, which is how the reopened dialog is told
        // from a first one.
        onFinish: () => showDailyMission(navigator, mission, outcome, isClaimed),
      },
    });
  const dialog = new DialogBuilder(navigator, {
    // Only read aloud: the reward of a video covers the whole dialog.
    message: Strings.dailyMission_login_title,
    hasCross: hasVideos,
    onClose: askForRating,
    noButton: true,
    // The layout has its own buttons, so `answer` is passed down as the way to close. `outcome` is
    // spread because the props extend it.
    messageLayout: ({ answer }) => (
      <DailyMission
        mission={mission}
        wasClaimed={Boolean(wasClaimed)}
        hasVideos={hasVideos}
        {...outcome}
        explain={explain}
        close={answer}
      />
    ),
  });
  // Compares with undefined, not by truth: false means that the member came back from the help
  // page without having claimed, and takes the second branch.
  if (wasClaimed === undefined) dialog.showAtOnce();
  else dialog.show();
}

/**
 * Taken when the module loads, so the styles below are built once and not at each opening.
 */
const { space, radius, surface, type } = getTheme();
/** The pearls' violet, light enough to be read on a dialog. */
const VIOLET = '#B79BFF';
const styles = StyleSheet.create({
  content: { paddingTop: space.xl, paddingBottom: 0 },
  title: { textAlign: 'center' },
  rewards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.m },
  reward: { alignItems: 'center' },
  pearls: { width: 120, height: 120 },
  amount: { ...textStyles.strong, color: VIOLET, fontWeight: '800' },
  buttons: { alignSelf: 'stretch', gap: space.s },
  /** As high as the button in whose place it stands. */
  earned: { textAlign: 'center', lineHeight: 48 },
  help: { textDecorationLine: 'underline', fontSize: type.small },
  received: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.l,
    borderRadius: radius.xl,
    backgroundColor: surface.high,
  },
  seen: { width: '80%' },
});
