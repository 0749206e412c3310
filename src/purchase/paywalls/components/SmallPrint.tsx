/*
 * Shows the renewal rules and the link to the terms for plans, and the restore button with its
 * explanation for every product. The caller can pass its own renewal text; otherwise usualRenewal
 * picks one by platform and remote flag. Restoring goes straight to restorePurchases, while
 * opening the terms is left to the caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { isAndroid } from '@/platform/os';
import { Button } from '@/ui/Button';
import { textStyles } from '@/ui/textStyles';
import { restorePurchases } from '../../state/restore';

interface SmallPrintProps {
  /** Plans renew themselves, cans don't. */
  isPlan: boolean;
  /** Explains the price. */
  hint?: string;
  /** Explains the renewal. */
  renewal?: string;
  /**
   * Called by the terms button alone, which is drawn only if isPlan is true.
   */
  goTerms: () => void;
}

/**
 * Runs as the default of the renewal prop, so on each render where that prop is undefined. An
 * empty string is not replaced and hides the paragraph.
 */
function usualRenewal(): string {
  const { renewableDesc, renewableDescAndroid, renewableDescV2, renewableDescAndroidV2 } = Strings;
  // The flag picks the V2 pair of texts, then the platform picks one of the pair.
  if (RemoteConfigManager.sharedInstance().isAurixWeeklyPlanEnable())
    return isAndroid ? renewableDescAndroidV2 : renewableDescV2;
  return isAndroid ? renewableDescAndroid : renewableDesc;
}

/** The terms, and the button to restore purchases. */
export const SmallPrint = ({
  isPlan,
  hint,
  renewal = usualRenewal(),
  goTerms,
}: SmallPrintProps) => (
  <View>
    {isPlan && (
      <>
        {hint && <Text style={textStyles.small}>{hint}</Text>}
        {Boolean(renewal) && <Text style={[textStyles.caption, styles.rules]}>{renewal}</Text>}
        <Button tone="plain" text={Strings.terms} onPress={goTerms} textStyle={styles.link} />
        <View style={styles.line} />
      </>
    )}
    <Button tone="plain" text={Strings.refreshPurchase} onPress={restorePurchases} />
    <Text style={[textStyles.caption, styles.info]}>{Strings.refreshPurchaseInfo}</Text>
  </View>
);

const { surface, text, type } = getTheme();
const styles = StyleSheet.create({
  // Several paragraphs, in the full width.
  rules: { ...({ textWrap: 'wrap' } as object) },
  link: { fontSize: type.small, textDecorationLine: 'underline', color: text.quiet },
  line: { height: 1, backgroundColor: surface.line },
  info: { textAlign: 'center' },
});
