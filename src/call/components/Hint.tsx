/*
 * Shows at most one of two hints and hides each when it is pressed. The LINE invitation goes
 * before the top-up hint, so pressing it can bring the other into view.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { CallingViewBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface HintProps {
  /** Opens the service's page on LINE. */
  openLineVIP?: () => void;
  buttonClickEvent: (name: string) => void;
}

/** A hint about the controls below, until it is pressed. */
export function Hint({ openLineVIP, buttonClickEvent }: HintProps) {
  const [mayTopUp, setMayTopUp] = useState(false);
  // Kept only while the component is mounted; a new mount invites again.
  const [isInvited, setInvited] = useState(true);
  // Asks once per mount. Without a user nothing is asked, and the top-up hint stays hidden.
  useEffect(() => {
    void session.user?.shouldTopUpHint().then(setMayTopUp);
  }, []);

  // Hides the bubble before LINE opens, so it is gone when the member comes back.
  function follow() {
    setInvited(false);
    buttonClickEvent(CallingViewBtn.PressLineHint);
    openLineVIP?.();
  }
  function understand() {
    setMayTopUp(false);
    session.user?.hasShowTopUpHint();
  }
  // `openLineVIP` can arrive in the middle of a call, and the invitation then displaces a top-up
  // hint that is already showing.
  if (openLineVIP && isInvited)
    return <Bubble text={Strings.callingView_lineAtHint} press={follow} />;
  return mayTopUp && <Bubble text={Strings.matchView_topUpHint} press={understand} />;
}

const Bubble = ({ text, press }: { text: string; press: () => void }) => (
  <Tappable onPress={press} style={styles.bubble}>
    <Text style={[textStyles.small, styles.text]}>💁🏻 {text}</Text>
  </Tappable>
);

const { space, radius, touch } = getTheme();
const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'center',
    minHeight: touch,
    justifyContent: 'center',
    marginHorizontal: space.l,
    paddingHorizontal: space.l,
    borderRadius: radius.l,
    backgroundColor: 'white',
  },
  text: { color: 'black' },
});
