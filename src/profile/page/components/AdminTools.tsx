/*
 * Shows an administrator the member's id and source, with a button that adds the member to the
 * editors' picks or removes them. The button's state is local: it starts from the member record
 * and changes after a successful request, without writing back to the record.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { textStyles } from '@/ui/textStyles';
import { useShown } from '../state/ShownProfile';

/** The member's id and source, and whether editors have picked them. Administrators read Chinese. */
export function AdminTools() {
  const { id, streamerSource, isSelected } = useShown().member;
  // The record gives the first value only; a later change of isSelected does not move the button.
  const [isPicked, setPicked] = useState(Boolean(isSelected));
  const { isBusy, once } = useOneAtATime();
  const pick = () =>
    once(async () => {
      const client = ApiClient.sharedInstance();
      const user_id = String(id);
      await (isPicked
        ? client.removeBeautifulUser({ user_id })
        : client.addBeautifulUser({ user_id }));
      // Reached only when the request succeeded. After a failure the button keeps its text, and
      // the error goes to Alerts.
      setPicked(!isPicked);
    }).catch(Alerts.failure);
  return (
    <View style={styles.tools}>
      <Text style={[textStyles.small, styles.id]}>
        ID: {id}
        {streamerSource && `，來自 ${streamerSource}`}
      </Text>
      <Button tone="quiet" text={isPicked ? '移除精選' : '加入精選'} busy={isBusy} onPress={pick} />
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  tools: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.l },
  id: { flex: 1 },
});
