/*
 * Shows a host who can be invited to a contest, with a button that rests after each invitation.
 * One moment, freeAt, drives both the disabled state and the countdown in the button's text. A
 * host already in a contest can't be invited, whatever the countdown says.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { sendOnce } from '@/core/sendOnce';
import { serviceNow } from '@/core/time/serviceClock';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { faceOf } from '@/ui/faceOf';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';
import type { PKStreamer } from '../state/PKStreamer';

const PAUSE_SECONDS = 300;
const inSeconds = (seconds: number) => serviceNow() + seconds * 1000;

/** A host, with a button to invite them. */
export function PKStreamerItem({ streamer }: { streamer: PKStreamer }) {
  const { id, name, gender = false, profile_picture, is_pk_ongoing, is_pk_invite } = streamer;
  // The streamer's remaining seconds count only on the first render; a later value in the prop
  // doesn't move freeAt.
  const [freeAt, setFreeAt] = useState(() => inSeconds(streamer.pk_invite_seconds ?? 0));
  const seconds = useSecondsLeft(freeAt);
  const isResting = freeAt > serviceNow();

  async function invite(): Promise<void> {
    // It runs at the tap, which blocks a second one at once, and is also given to sendOnce as
    // arrive. Each run sets the end to 300 seconds from that moment.
    const rest = () => setFreeAt(inSeconds(PAUSE_SECONDS));
    rest();
    // There is an unanswered invitation already.
    if (is_pk_invite || id === undefined) return;
    try {
      await sendOnce(ApiClient.sharedInstance().streamPKInvite, [{ user_id: id }], {
        arrive: rest,
      });
    } catch (error) {
      // A moment long past ends the rest, so the host can be invited again right after a failure.
      setFreeAt(0);
      Alerts.failure(error);
    }
  }
  return (
    <Row style={styles.row}>
      <Avatar source={faceOf({ id, gender, profilePicture: profile_picture })} />
      <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
        {name}
      </Text>
      <Button
        tone="quiet"
        disabled={is_pk_ongoing || isResting}
        text={
          is_pk_ongoing
            ? Strings.angelRadioView_pkInviteOnPK
            : isResting
              ? Strings.formatString(Strings.angelRadioView_pkInviteCountDown, seconds)
              : Strings.angelRadioView_pkInviteHost
        }
        onPress={() => void invite()}
      />
    </Row>
  );
}

const styles = StyleSheet.create({ row: { minHeight: 76 }, name: { flex: 1 } });
