/*
 * Turns four database records, what the member and the host own and what each has chosen, into
 * session state and two events. Owned rewards pass through `keepOwned` into `session.liveReward`
 * and choices go to `session.appLiveCustomReward`; a listener then reads both back, because either
 * record may change alone. `myReward` holds the look last told and outlives the room, until
 * logout. The member's own two records are followed everywhere, the host's two only in somebody
 * else's room.
 */
import type { RewardRecord } from '@/core/decorations/LiveReward';
import { RewardParser } from '@/core/decorations/RewardParser';
import {
  panelBackground,
  type WornDecorations,
  wornDecorations,
} from '@/core/decorations/wornDecorations';
import { EventBus } from '@/core/EventBus';
import { forgetAtLogout } from '@/core/session/forget';
import type { Region } from '@/core/session/regions';
import { type Id, session } from '@/core/session/state';
import type { OpenRoom } from '../room/OpenRoom';
import { choicePlace, decorationRegion, mergeChoice, ownedPlace, shareDefaults } from './ownChoice';
import { readOwned } from './readOwned';

declare module '@/core/EventBus' {
  interface Events {
    RadioRoomPanelBackground: string | undefined;
    /** The member's decorations; empty when there are none. The join effect is shown once per visit. */
    RadioCommentEffect: Partial<
      WornDecorations & { honor_badges: string[]; hideJoinMessage: boolean }
    >;
  }
}

/** Kept between rooms, so that the next one starts with the same look. */
let myReward: { honor_badges?: string[]; panel_background_image?: string } = {};
forgetAtLogout(() => {
  myReward = {};
});

function tellPanelBackground(url: string | undefined) {
  // The same choice record holds other kinds too, so a change of frame, for example, arrives here
  // with an unchanged background and must not be told again.
  if (url === myReward.panel_background_image) return;
  myReward.panel_background_image = url;
  EventBus.emit('RadioRoomPanelBackground', url);
}

export function keepOwned(region: Region, memberId: Id, owned: RewardRecord) {
  session.liveReward = {
    ...session.liveReward,
    [region]: { ...session.liveReward?.[region], [memberId]: owned },
  };
  session.config = RewardParser.liveRewardListenParser(memberId, owned);
}

/**
 * Follows the decorations of the member and, in another member's room, of the host. Each start reports the current
 * state, including the join effect.
 */
export function listenToDecorations(room: OpenRoom): void {
  const region = decorationRegion();
  const me = session.user?.id;
  if (!region || me === undefined) return;
  const { isHost, hostId, listeners } = room;
  const ownedBy = (memberId: Id) => session.liveReward?.[region]?.[memberId];
  const chosenBy = (memberId: Id) => session.appLiveCustomReward[region]?.[memberId] ?? {};

  const tellMine = (owned: RewardRecord, hideJoinMessage: boolean) => {
    const chosen = chosenBy(me);
    // The member's background counts only in their own room; elsewhere the listener to the host's
    // choice tells it.
    if (isHost) tellPanelBackground(panelBackground(owned, chosen));
    Object.assign(myReward, wornDecorations(owned, chosen));
    EventBus.emit('RadioCommentEffect', { ...myReward, hideJoinMessage });
  };

  listeners.attach(
    'my choice',
    choicePlace(region, me).listen((choice) => {
      if (choice) mergeChoice(region, me, choice);
      // Has to follow the merge, as it compares the session with the record. It also runs for an
      // empty record: with `{ frames: 3 }` in the session and null stored, the frame is then
      // saved.
      shareDefaults(region, me, choice);
      if (!choice) return;
      const owned = ownedBy(me);
      if (owned) tellMine(owned, true);
    }),
  );

  let hasJoined = false;
  listeners.attach(
    'my decorations',
    ownedPlace(region, me).listen((value) => {
      // Leaves `hasJoined` false, so that the first decorations to arrive afterwards still count
      // as the join.
      if (!value) return EventBus.emit('RadioCommentEffect', {});
      const owned = readOwned(value);
      keepOwned(region, me, owned);
      // Set before `tellMine`, which sends a copy of `myReward`.
      myReward.honor_badges = wornDecorations(owned, chosenBy(me)).user_badges;
      tellMine(owned, hasJoined);
      hasJoined = true;
    }),
  );

  if (isHost || hostId === undefined) return;
  listeners.attach(
    "host's decorations",
    ownedPlace(region, hostId).listen((owned) => {
      if (owned) keepOwned(region, hostId, readOwned(owned));
    }),
  );
  listeners.attach(
    "host's choice",
    choicePlace(region, hostId).listen((choice) => {
      if (!choice) return;
      session.appLiveCustomReward[region] = {
        ...session.appLiveCustomReward[region],
        [hostId]: choice,
      };
      tellPanelBackground(panelBackground(ownedBy(hostId) ?? {}, chosenBy(hostId)));
    }),
  );
}
