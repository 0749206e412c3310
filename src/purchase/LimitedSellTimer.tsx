/*
 * Shows what is left of a sale, either inside a SaleBanner or as a bare line for paywalls. The
 * sale comes from the signed-in user, the seconds from a countdown to its end, and the pieces from
 * both. The scenario then decides whether time or quantity is the main text and whether a tag goes
 * with it. Both forms share this work and part only at the end, by `showTimerOnly`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '@/ui/textStyles';
import { SaleBanner, type SaleBannerProps } from './components/SaleBanner';
import { endOfSale, piecesLeft, timeText } from './state/timedOffers';

interface BannerForm extends Pick<SaleBannerProps, 'type' | 'navigator' | 'buttonClickEvent'> {
  /**
   * May be left out, and still tells the two forms apart: once `showTimerOnly` is known not to be
   * true, TypeScript allows the banner's props.
   */
  showTimerOnly?: false;
  /** Runs once, when the sale has ended. */
  dismiss: () => void;
}

/** For paywalls: one line, without the banner. */
interface LineForm {
  showTimerOnly: true;
}

/** The time or the quantity that is left of a sale, as the service has set it. */
export function LimitedSellTimer(props: BannerForm | LineForm) {
  // Without a sale the empty object lets the hooks below run in the same order, and the text falls
  // to the time branch.
  const sale = useUser()?.limitedSellConfig ?? {};
  // The bare line has no `dismiss`, so nobody is told when its sale ends.
  const seconds = useSecondsLeft(endOfSale(sale), props.showTimerOnly ? undefined : props.dismiss);
  const { formatString } = Strings;
  // Depends on the seconds, so the quantity is worked out again as time runs.
  const pieces = piecesLeft(sale, seconds);
  const isQuota = sale.scenario === 'quota';
  // 'Only {0} left' with 10 pieces gives 'Only 10 left'. Without a text from the service the bare
  // number is shown.
  const text = isQuota
    ? formatString(sale.quota_desc ?? '{0}', pieces)
    : timeText(sale.purchase_desc, seconds);
  // Only the mixed scenario needs a tag, as its main text is the time. With 'quota' the number is
  // already in the main text.
  const tag =
    sale.scenario === 'time_quota'
      ? formatString(sale.quota_banner_hint ?? '{0}', pieces)
      : undefined;

  if (!props.showTimerOnly)
    return (
      <SaleBanner {...props} tag={tag}>
        <Text role="timer" style={[textStyles.strong, styles.time]}>
          {text}
        </Text>
      </SaleBanner>
    );
  // With 'quota' this is the service's own hint, with 'time_quota' the pieces left, and with
  // 'time' nothing. `Boolean` below keeps an empty hint from being rendered as loose text in a
  // View.
  const hint = isQuota ? sale.quota_hint : tag;
  return (
    <View style={styles.line}>
      {Boolean(hint) && <Text style={[textStyles.caption, styles.hint]}>{hint}</Text>}
      <Text
        role="timer"
        style={[isQuota ? textStyles.title : textStyles.strong, styles.time, styles.colour]}
      >
        {text}
      </Text>
    </View>
  );
}

const { space, radius } = getTheme();
const PINK = getTheme().heart;
/**
 * Digits of equal width keep the text from shifting at each second.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  hint: {
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    fontWeight: '700',
    color: '#2A1016',
    backgroundColor: PINK,
  },
  time: { flexShrink: 1, textAlign: 'center', fontVariant: ['tabular-nums'] },
  colour: { color: PINK },
});
