/*
 * Opens a dialog about logging out that shows the current account with its plan and e-mail, and
 * has a checkbox about losing a paid account. The account part is a component placed in the
 * message, so it reads the user when it is rendered, not when the dialog is requested. The colour
 * of the title box is read from the theme on each call.
 */
import { StyleSheet, Text, View } from 'react-native';
import { planName } from '@/core/planName';
import { getTheme } from '@/core/Theme';
import { ProfileErrorHintBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '../../Avatar';
import { faceOf } from '../../faceOf';
import { textStyles } from '../../textStyles';
import { Content } from './Content';
import { DialogName } from './DialogName';
import { openDialog } from './openDialog';

/** Shows the account once more, so that the member remembers it. */
export const logoutDialog = (navigator: Navigator) =>
  openDialog(navigator, {
    name: DialogName.ProfileErrorHint,
    title: '確定要登出？',
    subTitle: '建議螢幕截圖此畫面，以幫助你記住帳號',
    titleBoxStyle: { backgroundColor: getTheme().solid.red },
    message: [<Account key="account" />],
    checkbox: '我已記住並同意承擔遺失付費帳號的損失',
    actions: [
      {
        text: Strings.rematchBar_confirm,
        buttonName: ProfileErrorHintBtn.Confirm,
        tone: 'danger',
      },
      { text: Strings.rematchBar_confirm, buttonName: ProfileErrorHintBtn.Confirm },
    ],
  });

/**
 * A component of its own because useUser is a hook, which logoutDialog, a plain function, could
 * not call.
 */
function Account() {
  // May be missing, so the fields are read with ?. and the name and e-mail then stay blank instead
  // of failing.
  const me = useUser();
  return (
    <View style={styles.row}>
      <Content style={styles.account}>
        <Avatar source={faceOf(me, 'profile', 'large')} size={120} />
        <Text style={textStyles.large}>{me?.name}</Text>
        <Text style={textStyles.small}>{planName(me?.membership)}</Text>
        <Text style={textStyles.small}>{me?.email}</Text>
      </Content>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%' },
  account: { gap: 4, padding: 0 },
});
