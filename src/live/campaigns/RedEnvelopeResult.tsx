/*
 * Tells the member what a red envelope brought and offers one button to leave. The reward alone
 * decides between the happy and the sad card, and the giver's name decides whether the button
 * thanks or just confirms. Thanks go out as an ordinary text message in the room before the panel
 * closes.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { CansLabel } from '@/ui/CansLabel';
import { textStyles } from '@/ui/textStyles';
import type { PanelProps } from '../panels/createPanels';
import { type Described, roomFace } from '../room/roomFace';
import { useRoom } from '../room/useRoom';
import { EnvelopeCard } from './components/EnvelopeCard';
import { gold } from './components/gold';

/**
 * Serves both as the panel's entry in RoomPanels and as the component's properties, so whoever
 * opens the panel has to hand over all three.
 */
interface Drawn {
  giver: Described & { name?: string };
  /** The cans won, or 0. */
  getReward: number;
  total_rewards: number;
}

declare module '../panels/createPanels' {
  interface RoomPanels {
    redEnvelopeResult: Drawn;
  }
}

/** The member's prize from a red envelope. Winners can thank the giver. */
export default function RedEnvelopeResult({
  giver,
  getReward,
  total_rewards,
  close,
}: Drawn & PanelProps) {
  const { messages } = useRoom();
  // With 0 the card turns sad, and a cheering text takes the place of the cans.
  const hasWon = getReward > 0;
  // The service doesn't name a giver whom the member has blocked.
  const mayThank = hasWon && Boolean(giver.name);

  // Handles the button in both of its forms. The card's own close skips it, so dismissing the card
  // sends no thanks.
  function answer() {
    const thanks = Strings.formatString(
      Strings.angelRadioView_redEnvelopesThanksBuddy,
      giver.name ?? '',
    );
    // A message needs a prize, a giver with a name, and a giver other than the member. The panel
    // closes in any case.
    if (mayThank && !equalMe(giver)) messages.sendTextMessage(thanks);
    close();
  }
  return (
    <EnvelopeCard
      title={
        hasWon
          ? Strings.angelRadioView_redEnvelopesSuccess
          : Strings.angelRadioView_redEnvelopesFail
      }
      isSad={!hasWon}
      seal={<Image source={roomFace(giver)} style={styles.face} />}
      close={close}
    >
      <Text style={[textStyles.small, styles.words]}>
        {giver.name && `${giver.name}\n`}
        {Strings.formatString(Strings.angelRadioView_redEnvelopesSendCoin, commafy(total_rewards))}
      </Text>
      {hasWon ? (
        <CansLabel cans={commafy(getReward)} size={44} style={styles.won} />
      ) : (
        <Text style={[textStyles.large, styles.words]}>
          {Strings.angelRadioView_redEnvelopesCheerUp}
        </Text>
      )}
      <Button
        text={mayThank ? Strings.angelRadioView_redEnvelopeThanks : Strings.confirm}
        onPress={answer}
        style={gold.button}
        textStyle={gold.text}
      />
    </EnvelopeCard>
  );
}

const { radius, space } = getTheme();
const styles = StyleSheet.create({
  face: {
    width: '100%',
    height: '100%',
    borderWidth: 3,
    borderColor: 'white',
    borderRadius: radius.round,
  },
  words: { color: 'white', textAlign: 'center' },
  won: { justifyContent: 'center', paddingVertical: space.l },
});
