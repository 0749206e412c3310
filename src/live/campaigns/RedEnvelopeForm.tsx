/*
 * Lets the member choose how many cans to put into a red envelope and sends it to the room. The
 * text field and the preset amounts write to the same coin state, which also decides whether
 * sending is possible. The send goes through once and redEnvelopes.send, and the panel closes only
 * after a good result. A second button opens the rules page in the browser view.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { contentLanguage } from '@/core/session/regions';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { Tappable } from '@/ui/Tappable';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import type { PanelProps } from '../panels/createPanels';
import { useRoom } from '../room/useRoom';
import { EnvelopeCard } from './components/EnvelopeCard';
import { gold } from './components/gold';
import { envelopeAmounts, leastEnvelope } from './createRedEnvelopes';

declare module '../panels/createPanels' {
  // Merges this panel's name into the shared list of panels. It takes no properties of its own,
  // hence the plain object.
  interface RoomPanels {
    /** The member gives cans to the whole room. */
    redEnvelope: object;
  }
}

/**
 * Maps a content language to the name of its rules page: 'ko' gives kr.html. A language that isn't
 * listed, or a user without one, gets en.html.
 */
const pages: Partial<Record<string, string>> = { zh: 'tw', ko: 'kr', th: 'th', hk: 'hk' };
const rulesPage = () => {
  const page = pages[contentLanguage(session.user?.favorLanguages?.[0]) ?? ''] ?? 'en';
  return `${settings.EVENT_PAGE_DOMAIN}/Web/event/red_envelope/${page}.html`;
};

export default function RedEnvelopeForm({ close }: PanelProps) {
  const { redEnvelopes, navigator } = useRoom();
  // Undefined stands for an empty field. Typed text keeps only its digits, so '1a2' becomes 12,
  // and a lone '0' empties the field again because 0 is falsy. With nine characters at most, the
  // amount stays below a billion.
  const [coin, setCoin] = useState<number>();
  const { isBusy, once } = useOneAtATime();
  // The presets also pass through this check, so an amount below the least one can be chosen but
  // not sent.
  const isReady = coin !== undefined && coin >= leastEnvelope();

  async function send() {
    // The keyboard's submit key also calls this, past the disabled button, so the amount is
    // checked here too. If the result is falsy, the form stays open with its amount.
    if (isReady && (await once(() => redEnvelopes.send(coin)))) close();
  }
  return (
    <EnvelopeCard title={Strings.angelRadioView_redEnvelopesSetCoin} close={close}>
      <TextField
        label={Strings.angelRadioView_redEnvelopesSetCoin}
        labelHidden
        placeholder={Strings.formatString(
          Strings.angelRadioView_redEnvelopesLeastCoin,
          leastEnvelope(),
        )}
        placeholderTextColor="white"
        keyboardType="number-pad"
        maxLength={9}
        value={coin === undefined ? '' : String(coin)}
        onChangeText={(text) => setCoin(Number(text.replace(/\D/g, '')) || undefined)}
        onSubmitEditing={send}
        style={styles.field}
      />
      <View style={styles.amounts}>
        {envelopeAmounts().map((amount) => (
          <Tappable
            key={amount}
            aria-pressed={amount === coin}
            onPress={() => setCoin(amount)}
            style={[styles.amount, amount === coin && styles.chosen]}
          >
            <Text style={[textStyles.strong, amount === coin && styles.ink]}>{amount}</Text>
          </Tappable>
        ))}
      </View>
      <Text style={[textStyles.caption, styles.words]}>
        {Strings.angelRadioView_redEnvelopesHint}
      </Text>
      <Button
        text={Strings.send}
        busy={isBusy}
        disabled={!isReady}
        onPress={send}
        style={gold.button}
        textStyle={gold.text}
      />
      <Button
        tone="plain"
        text={Strings.angelRadioView_redEnvelopesHow}
        onPress={() =>
          navigator.push({ screen: 'views.BrowserView', passProps: { url: rulesPage() } })
        }
        textStyle={styles.words}
      />
    </EnvelopeCard>
  );
}

const { space, radius, touch } = getTheme();
const dark = 'rgba(0,0,0,0.28)';
/**
 * The chosen amount takes the colours of the gold button; the others share the field's dark
 * ground.
 */
const styles = StyleSheet.create({
  field: { backgroundColor: dark, textAlign: 'center' },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.s },
  amount: {
    minWidth: 72,
    minHeight: touch,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderRadius: radius.round,
    backgroundColor: dark,
  },
  chosen: { backgroundColor: gold.button.backgroundColor },
  ink: gold.text,
  words: { color: 'white', textAlign: 'center' },
});
