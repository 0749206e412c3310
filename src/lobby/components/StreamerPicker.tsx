/*
 * Shows a grid of recommended hosts and follows those that are ticked. `recommendStreamers` opens
 * the dialog and passes its `answer` down as `close`; the picker holds the chosen ids and hands
 * them to `followAll`. Both following and skipping end in the same `answer`, which marks the
 * recommendation as shown in the session. A failed request leaves the dialog open with the choice
 * as it was.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { followAll } from '@/core/follow';
import { type Id, session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { openDialog } from '@/ui/dialogs/catalog/openDialog';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import { Toggle } from '@/ui/Toggle';
import { textStyles } from '@/ui/textStyles';

interface StreamerPickerProps {
  hosts: readonly User[];
  close: (react: () => void) => void;
}

/** Hosts whom a newcomer may like. All are chosen at first, and can be taken out. */
function StreamerPicker({ hosts, close }: StreamerPickerProps) {
  // Hosts without an id are left out, as an empty list adds nothing: ids A, undefined, B give A,
  // B. The function runs at the first render alone, so later renders do not undo the member's
  // choice.
  const [chosen, choose] = useState<readonly Id[]>(() => hosts.flatMap(({ id }) => id ?? []));
  const { isBusy, once } = useOneAtATime();
  // Makes a new list each time, as React needs to see a change. A host put back goes to the end:
  // from A, B, C, turning A twice gives B, C, A.
  const turn = (id: Id) =>
    choose(chosen.includes(id) ? chosen.filter((one) => one !== id) : [...chosen, id]);
  // The mark is set in the reaction to closing, not on opening. `offerLiveGift` waits for it, so
  // the gift cannot come before this dialog has been answered.
  const answer = () =>
    close(() => {
      session.hasShownRadioStreamerRecommendPromotion = true;
    });
  // Sends the list chosen at the time of the press, one request at a time. `answer` runs on
  // success alone; on failure the alert is shown and the button can be pressed again.
  const follow = () => once(() => followAll(chosen).then(answer, Alerts.failure));

  return (
    <View style={styles.content}>
      <View style={styles.grid}>
        {hosts.map((host) => (
          <Choice
            key={host.id}
            host={host}
            isChosen={chosen.includes(host.id ?? '')}
            onPress={() => turn(host.id ?? '')}
          />
        ))}
      </View>
      <Button text={Strings.streamerRecommendDialogDone} busy={isBusy} onPress={follow} />
      <Button
        tone="plain"
        text={Strings.streamerRecommendDialogSkip}
        disabled={isBusy}
        onPress={answer}
        textStyle={styles.skip}
      />
    </View>
  );
}

interface ChoiceProps {
  host: User;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The tick is drawn in both states: choosing turns its background blue, leaving out fades the face
 * to half. The label holds the full name, even where the caption is cut to one line.
 */
const Choice = ({ host, isChosen, onPress }: ChoiceProps) => (
  <Toggle
    role="checkbox"
    label={host.name ?? ''}
    checked={isChosen}
    onPress={onPress}
    style={styles.choice}
  >
    <View style={!isChosen && styles.unchosen}>
      <Avatar source={faceOf(host)} size={64} />
    </View>
    <View style={[styles.check, isChosen && styles.checked]}>
      <Icon name="icon_check" size={14} />
    </View>
    <Text numberOfLines={1} style={textStyles.caption}>
      {host.name}
    </Text>
  </Toggle>
);

/**
 * The dialog's own button is left out, since the picker must wait for the request before it
 * closes.
 */
export const recommendStreamers = (navigator: Navigator, hosts: readonly User[]) =>
  openDialog(navigator, {
    title: Strings.streamerRecommendDialogTitle,
    messageLayout: ({ answer }) => <StreamerPicker hosts={hosts} close={answer} />,
    noButton: true,
  });

const { space, radius, surface, solid } = getTheme();
/**
 * A width of 33% puts three hosts in a row, so nine fill three rows. The tick starts 44 below the
 * top of the choice and is 24 high: it ends at 68, just below a face of 64.
 */
const styles = StyleSheet.create({
  content: { paddingTop: space.l, paddingHorizontal: space.l },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: space.m,
    paddingBottom: space.l,
  },
  choice: { width: '33%', alignItems: 'center', gap: space.xs, paddingHorizontal: space.xs },
  unchosen: { opacity: 0.5 },
  check: {
    position: 'absolute',
    top: 44,
    end: '16%',
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: surface.high,
    borderRadius: radius.round,
    backgroundColor: '#6C6A72',
  },
  checked: { backgroundColor: solid.blue },
  skip: { textDecorationLine: 'underline' },
});
