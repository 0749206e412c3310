/*
 * Shows a member the rules for one kind of exchange and, below them, the button that asks for a
 * streamer contract. The route's type picks the list of rules, and each rule text has the
 * threshold filled in. The application itself is left to useApplication: its state chooses the
 * label and turns the button on, and its messages come back through tell to the hint drawn over
 * the page.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { useTell } from '@/ui/useTell';
import type { WithdrawType } from '../state/exchange';
import { useApplication } from '../state/useApplication';

/**
 * Read from Strings when the module loads, so the strings have to be loaded before the first
 * import. A type without an entry, such as cash, shows no rules, only the button. Titles serve as
 * React keys and must differ within a list.
 */
const rules: Partial<Record<WithdrawType, readonly [title: string, text: string][]>> = {
  cans: [
    [Strings.withdrawView_howToWithdrawCansTitle, Strings.withdrawView_howToWithdrawCansDesc],
    [Strings.withdrawView_howToEarnMoreCatnipTitle, Strings.withdrawView_howToEarnMoreCatnipDesc],
    [Strings.withdrawView_howToWithdrawCashTitle, Strings.withdrawView_howToWithdrawCashDesc],
  ],
  diamonds: [
    [Strings.withdrawView_howToWithdrawCashTitleV2, Strings.withdrawView_howToWithdrawCashDescV2],
    [Strings.withdrawView_howToEarnMoreCatnipTitle, Strings.withdrawView_howToEarnMoreCatnipDescV2],
  ],
};

const SHOWN_MS = 4000;

/** How catnips become cans or money, and the way to a contract. */
export default function WithdrawRegulationView({
  type,
  can_apply = false,
  exchange_threshold,
  navigator,
}: ScreenProps<'views.WithdrawRegulationView'>) {
  useScreenTracking('WithdrawRegulationView');
  const { tell, hint } = useTell();
  // Without can_apply the button stays off, whether or not an application is on record.
  const { state, isBusy, apply } = useApplication(can_apply, navigator, (text, sign) =>
    tell(text, sign, SHOWN_MS),
  );
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        {rules[type]?.map(([title, text]) => (
          <View key={title} style={styles.rule}>
            <Text role="heading" style={textStyles.title}>
              {title}
            </Text>
            <Text style={textStyles.body}>{Strings.formatString(text, exchange_threshold)}</Text>
          </View>
        ))}
        <Button
          text={
            state === 'AlreadyApplied'
              ? Strings.withdrawView_hasSendStreamerRequest
              : Strings.withdrawView_becomeOfficialStreamer
          }
          busy={isBusy}
          disabled={state !== 'CanApply'}
          onPress={apply}
        />
      </ScrollView>
      {hint}
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.l, paddingBottom: space.xxl },
  rule: { gap: space.s },
});
