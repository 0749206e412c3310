/*
 * Counts down to the connection from the seconds it is given and offers a quiet button to leave.
 * It holds no timer: the number moves when the parent renders it with a new elapsed.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Constants } from '@/core/Constants';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { textStyles } from '@/ui/textStyles';

/**
 * Elapsed may run past NEED_APPROVE_SECOND; the text then stays at 0.
 */
interface ApproveProps {
  /** Seconds since the partner was found. */
  elapsed: number;
  leave: () => void;
}

/** Lets the member leave before the call connects. */
export const Approve = ({ elapsed, leave }: ApproveProps) => (
  <View style={styles.block}>
    <Text style={[textStyles.body, styles.text]}>
      {Strings.formatString(
        Strings.matchNeedApprove,
        Math.max(0, Constants.NEED_APPROVE_SECOND - elapsed),
      )}
    </Text>
    <Button tone="quiet" text={Strings.leave} onPress={leave} />
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  block: { gap: space.xl, paddingHorizontal: space.xxl },
  text: { textAlign: 'center' },
});
