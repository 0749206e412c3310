/*
 * Counts down to opensAt and calls onOpen at the end, beside a text from the user's config and a
 * made-up crowd figure. The config's theme picks between a plain column and the cat's RestPanel;
 * both show the same countdown element.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondToHourFormatter } from '@/core/time/clockTexts';
import { DAY_S, SECOND } from '@/core/time/units';
import { useInterval } from '@/core/useInterval';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { PendingPart } from '@/ui/PendingPart';
import { textStyles } from '@/ui/textStyles';
import { RestPanel } from './RestPanel';
import { TimeLeft } from './TimeLeft';
import { Waited } from './Waited';

/**
 * The crowd figure holds still until the interval's count reaches this.
 */
const FIRST_MOVE = 6;

/**
 * Gives a whole number strictly between -below and below. For 15, a first draw of 0.5 gives
 * floor(7.5) = 7, and a second draw under 0.5 turns it into -7.
 */
const jitter = (below: number) =>
  Math.floor(Math.random() * below) * (Math.random() < 0.5 ? -1 : 1);

/** An invented number of waiting members, changing at random. */
function useCrowd(enrolled = 0): string {
  // The initializer runs on the first render alone, so an enrolled number that arrives or changes
  // later doesn't move the count.
  const [count, setCount] = useState(() => enrolled + jitter(15));
  useInterval((second) => {
    if (second >= FIRST_MOVE) setCount((before) => before + jitter(5));
  }, SECOND);
  return Strings.formatString(Strings.partyView_lockMatchPeopleCount, count);
}

interface LockedPanelProps {
  opensAt?: number;
  onOpen: () => void;
}

/** Shown outside the opening hours of matching. */
export function LockedPanel({ opensAt, onOpen }: LockedPanelProps) {
  const { theme, desc = '', enroll_number } = useUser()?.lockMatchConfig ?? {};
  // Called before the early return below, because hooks must run in the same order on every
  // render.
  const crowd = useCrowd(enroll_number);
  if (!opensAt) return <PendingPart />;
  const isPlain = theme === 'lock';
  // The key gives a changed opensAt a fresh TimeLeft, with no state left from the former one.
  const countdown = (
    <TimeLeft
      key={opensAt}
      until={opensAt}
      format={(seconds) => secondToHourFormatter(seconds % DAY_S)}
      onEnd={onOpen}
      style={isPlain ? styles.time : undefined}
    />
  );
  // A missing user or config leaves theme undefined, which leads here too, with an empty text.
  if (!isPlain)
    return (
      <RestPanel cat="img_match_cat_sleep" text={desc} hint={crowd}>
        <Waited>
          <Icon name="icon_pwd" />
          {countdown}
        </Waited>
      </RestPanel>
    );
  return (
    <View style={styles.plain}>
      <Text style={[textStyles.body, styles.text]}>{desc}</Text>
      <Icon name="icon_pwd" size={50} color={olBlue} />
      {countdown}
      <Text style={[textStyles.strong, styles.crowd]}>{crowd}</Text>
    </View>
  );
}

const { space, radius, olBlue } = getTheme();
const styles = StyleSheet.create({
  plain: {
    flex: 1,
    alignSelf: 'center',
    maxWidth: 300,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.l,
  },
  text: { textAlign: 'center' },
  time: { fontSize: 32, lineHeight: 40, color: olBlue },
  crowd: {
    padding: space.m,
    textAlign: 'center',
    borderRadius: radius.s,
    backgroundColor: 'rgba(0,144,255,0.24)',
  },
});
