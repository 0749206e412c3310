import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { Once } from '@/api/route';
import { isRefusal } from '@/api/ServerError';
import { Constants } from '@/core/Constants';
import { createWaiting } from '@/core/createWaiting';
import { givenOnce } from '@/core/mainScreen/givenOnce';
import { renewUser } from '@/core/renewUser';
import { forgetAtLogout } from '@/core/session/forget';
import { changeUser, updateUserCoin } from '@/core/session/member';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { today } from '@/core/time/dates';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { openDialog } from '@/ui/dialogs/catalog/openDialog';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

interface ScheduleProps {
  /** Cans for each day in a row. */
  rewards: readonly number[];
  /** The day that the member has reached, from 1 on. */
  day: number;
}

/** A week in two lines. */
const A_LINE = 4;
const lineOf = (place: number) => Math.floor(place / A_LINE);

const Schedule = ({ rewards, day }: ScheduleProps) => (
  <View style={styles.days}>
    {rewards.map((cans, place) => {
      const isToday = place === day - 1;
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: the place is the day
        <View key={place} style={styles.day}>
          <View style={lineOf(place) === lineOf(day - 1) && styles.besideToday}>
            <View style={[styles.dot, place < day && styles.reached, isToday && styles.today]}>
              {isToday && <Icon name="icon_check" size={24} color="#06260F" />}
            </View>
          </View>
          <Text
            style={[
              textStyles.caption,
              styles.text,
              place === rewards.length - 1 && styles.last,
              isToday && styles.lit,
            ]}
          >
            {Strings.formatString(Strings.dailyLoginSchedule, place + 1, commafy(cans))}
          </Text>
        </View>
      );
    })}
  </View>
);

/** A reward that was asked for. Its key brings the same answer with the next attempt, where the first one was lost. */
interface Asked {
  readonly key: string;
  readonly day: string;
}

const waiting = createWaiting<Asked>(Constants.LOGIN_REWARD);
let unanswered: Asked | undefined;
/** The day for which the member's record was read. */
let known: string | undefined;
forgetAtLogout(() => {
  known = undefined;
  unanswered = undefined;
});

async function findUnanswered(): Promise<Asked | undefined> {
  // The system may have ended the app meanwhile.
  for (const one of await waiting.left()) unanswered = one;
  return unanswered?.day === today() ? unanswered : undefined;
}

async function ask(asked: Asked) {
  function end() {
    unanswered = undefined;
    void waiting.drop(asked.key);
  }
  unanswered = asked;
  void waiting.keep(asked);
  try {
    const answer = await ApiClient.sharedInstance().dailyReward(new Once(asked.key));
    end();
    return answer;
  } catch (error) {
    if (isRefusal(error)) end();
    throw error;
  }
}

/** Phones keep an app open for days, so a new day needs a new record. */
async function findStreak() {
  if (!session.user?.loginContinuallyInfo) return undefined;
  if (known && known !== today()) await renewUser();
  known = today();
  return session.user?.loginContinuallyInfo;
}

/** Cans for each day on which the member comes, more with every day in a row. */
export const giveLoginReward = givenOnce(
  async () => {
    const before = await findUnanswered();
    const streak = await findStreak();
    // Whoever has it since an answer that was lost has not heard of it.
    if (!streak || (streak.status === 'rewarded' && !before)) return undefined;
    const day = streak.status === 'expired' ? 1 : (streak.day ?? 1);
    const asked = before ?? { key: new Once().key, day: today() };
    const { reward_coin: cans = 0, coin } = await ask(asked);
    // It is taken, whatever the record still says.
    changeUser({ loginContinuallyInfo: { ...streak, status: 'rewarded' } });
    if (coin !== undefined) updateUserCoin(coin);
    const rewards = session.user?.loginContinuallyReward ?? [];
    return cans > 0 ? { cans, rewards, day } : undefined;
  },
  ({ cans, ...schedule }, { navigator }) =>
    openDialog(navigator, {
      headerIcon: ImageAssets.img_dialog_cans,
      title: Strings.dailyLoginRewards,
      messageLayout: () => (
        <View style={styles.content}>
          <Text style={[textStyles.body, styles.text]}>
            {Strings.formatString(Strings.dailyLoginDesc, cans)}
          </Text>
          <Schedule {...schedule} />
        </View>
      ),
      singleAction: { text: Strings.ok },
    }),
);

const TODAY = 44;
const { space, radius, surface, text, type, olGreen } = getTheme();
const styles = StyleSheet.create({
  content: { gap: space.l, paddingVertical: space.l },
  text: { textAlign: 'center' },
  /** The last day in a row brings the most. */
  last: { color: text.danger },
  days: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: space.m },
  day: { width: `${100 / A_LINE}%`, alignItems: 'center', gap: space.xs },
  dot: { width: 12, height: 12, borderRadius: radius.round, backgroundColor: surface.line },
  reached: { backgroundColor: olGreen },
  /** As high as the large dot, so that the words below stand in one line. */
  besideToday: { height: TODAY, justifyContent: 'center' },
  today: {
    width: TODAY,
    height: TODAY,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: `0 0 24px ${olGreen}99`,
  },
  lit: { fontSize: type.small, lineHeight: 20, fontWeight: '700', color: text.strong },
});
