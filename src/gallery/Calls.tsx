/*
 * Shows the calling screen in a chosen state without any real call. The fixtures at the top are
 * built once: an incoming call comes from openCall, and the other states are copies of it with a
 * few fields replaced. The component holds the chosen call; while there is none it lists the
 * states, and otherwise it hands the call to CallingViewDisplay, where answering, declining,
 * leaving and the like all lead back to the list.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CallingViewDisplay } from '@/call/components/CallingViewDisplay';
import { CallStatus } from '@/call/state/CallStatus';
import { type Call, openCall } from '@/call/state/call';
import { RoomCall } from '@/models/RoomCall';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { GalleryButton } from './GalleryButton';

const other = Object.assign(new User(), {
  id: 101,
  name: 'Mia',
  gender: false,
  age: 24,
  distance: 0.85,
  interests: [{ id: 1, title: 'Night walks' }],
});
const roomCall = Object.assign(new RoomCall(), { id: 7, mode: 'normal', other });
const terms = { isHost: false, ratesCalls: false, makesFriends: false, leavesTexts: false };
/**
 * The base of all states below. They spread it, which copies only the top level, so nested objects
 * such as roomCall are shared and must be replaced, not changed in place.
 */
const incoming = openCall(terms, 0, roomCall);
const outgoing = { ...incoming, isOutgoing: true };

/**
 * Assigned onto a new User, so other itself stays without the angel fields.
 */
const host = Object.assign(new User(), other, { isAngel: true, angelPricePerMin: 20 });
/**
 * Later sources win in Object.assign: roomCall brings mode 'normal' and other, then the last
 * object overrides both. Its id 7 is kept.
 */
const paidCall = Object.assign(new RoomCall(), roomCall, {
  mode: 'professional',
  isProChareable: true,
  other: host,
  call: Object.assign(new RoomHistory(), { price: 20 }),
});

/**
 * Keys serve as button texts. 'Earns something' is the only state seen from the host's side, so it
 * replaces roomCall, terms and bill together.
 */
const states: Readonly<Record<string, Call>> = {
  'Comes in': incoming,
  'Goes out': { ...outgoing, line: 'ringing' },
  'Costs something': { ...outgoing, line: 'ringing', roomCall: paidCall },
  'Earns something': {
    ...outgoing,
    status: CallStatus.OnCall,
    callTime: 75,
    roomCall: { ...paidCall, isPro: true },
    terms: { ...terms, isHost: true },
    bill: { earning: 40, otherCoin: 95 },
  },
  Connects: { ...outgoing, status: CallStatus.Connecting, line: 'acceptAndConnecting' },
  Talk: { ...outgoing, status: CallStatus.OnCall, callTime: 75 },
  'Other is busy': {
    ...outgoing,
    status: CallStatus.OtherIsBusy,
    line: 'otherSideIsBusy',
    callTime: 75,
  },
  'Is over': { ...outgoing, status: CallStatus.End, line: 'callStopDail', isOver: true },
  Decision: { ...outgoing, status: CallStatus.MatchDecide, line: 'matchStatusDecide', elapsed: 3 },
  Decided: { ...outgoing, status: CallStatus.MatchEnd, line: 'noAnswer' },
};

/** A call in each of its states. */
export default function Calls({ navigator }: { navigator: Navigator }) {
  const [shown, show] = useState<Call>();
  // Clearing the call is what returns to the list.
  const close = () => show(undefined);
  // This early return must stay below the useState call, as hooks have to run in the same order on
  // every render. The timed prop draws with the fixed call, so this page supplies no running
  // clock: a callTime of 75 is passed on as 75.
  if (shown)
    return (
      <View style={styles.page}>
        <CallingViewDisplay
          call={shown}
          timed={(draw) => draw(shown)}
          other={other}
          navigator={navigator}
          accept={close}
          decline={close}
          hangup={close}
          leave={close}
          decide={close}
          report={close}
          buttonClickEvent={() => {}}
        />
      </View>
    );
  return (
    <ScrollView>
      {Object.entries(states).map(([name, call]) => (
        <GalleryButton key={name} text={name} onPress={() => show(call)} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
