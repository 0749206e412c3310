/*
 * Shows what a monster leaves behind: the ranking dialog and the chest. The two listeners only
 * store what the service sends, and nothing appears until `look` is called, which compares the
 * stored data with the service's clock. `fall` and `forget` set and clear the monster whose death
 * was seen, on which both the report and an early chest depend. `grab` draws a chest and remembers
 * its name, so that later looks skip it.
 */
import { ApiClient } from '@/api/ApiClient';
import { createStore } from '@/core/createStore';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { sendOnce } from '@/core/sendOnce';
import { liveRoom } from '@/core/session/liveRoom';
import { serviceNow } from '@/core/time/serviceClock';
import { shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { RoomNode } from '@/realtime/room/RoomNode';
import { Alerts } from '@/ui/dialogs/Alerts';
import { ignoringNull, type LiveRoom } from '../../room/Room';
import { MonsterLeaderboardDialog } from '../components/MonsterLeaderboardDialog';
import { RadioMonsterTreasureDialog } from '../components/RadioMonsterTreasureDialog';
import { type Chest, chestOf, isOpen, nameOf } from './chest';
import type { RadioMonster } from './RadioMonster';
import { type MonsterReport, reportOf } from './report';

const client = ApiClient.sharedInstance();
type Spoils = Awaited<ReturnType<typeof client.radioMonsterChestDraw>>;

export interface ShownChest extends Chest {
  isOpen: boolean;
}

/** A monster's spoils: the fighters' ranking, and a chest for everybody in the room. */
export function createSpoils(room: LiveRoom) {
  const chest = createStore<ShownChest | undefined>(undefined);
  const grabbed = new Set<string>();
  let chests: RoomNode['monster_chest'];
  let report: MonsterReport | undefined;
  let fallen: string | undefined;

  // The report and the death may come in either order, so both are checked at each look. Clearing
  // the report afterwards keeps the next look from opening the dialog again.
  function tellReport() {
    // The report waits while the room is minimized.
    if (!report || !fallen || liveRoom.get().phase === 'minimized') return;
    MonsterLeaderboardDialog.show(room.navigator, report);
    report = undefined;
  }

  /** Chests show only after their monster's death. */
  function look(here?: RadioMonster) {
    const now = serviceNow();
    // The ids of chests are the keys of a record, hence text, so the monster's id must be text too
    // or the comparison would fail.
    const next = chestOf(chests, { now, grabbed, fallen, here: here && String(here.id) });
    const shown = next && { ...next, isOpen: isOpen(next, now) };
    // `chestOf` builds a new object each time, so the contents are compared. Without this the
    // store would be set at each look, even if nothing had changed.
    if (JSON.stringify(shown) !== JSON.stringify(chest.get())) chest.set(shown);
    tellReport();
  }

  room.hear({
    RadioMonsterChest: ignoringNull((all) => {
      chests = all;
    }),
  });
  room.messages.count('monster_report', (message) => {
    report = reportOf(message);
  });

  return {
    chest,
    look,
    /** Resets everything for a new monster. */
    forget(): void {
      // `chests` and `grabbed` stay: the last monster's chest may still be open when the next one
      // comes, and one that was drawn must remain hidden.
      fallen = undefined;
      report = undefined;
    },
    fall({ id }: RadioMonster): void {
      fallen = String(id);
    },

    async grab(open: Chest): Promise<void> {
      function take(spoils: Spoils) {
        // The name is noted before the store is emptied, so that the next `look` can't bring the
        // chest back.
        grabbed.add(nameOf(open));
        chest.set(undefined);
        // The chest may contain pearls.
        quietly(renewUser);
        if (!room.isOpen) return;
        const { navigator, messages, host } = room;
        const name = shortName(host.name ?? '');
        RadioMonsterTreasureDialog.show(navigator, spoils, name, messages.sendTextMessage);
      }
      try {
        const monster = { monster_name_id: open.monsterId };
        take(await sendOnce(client.radioMonsterChestDraw, [monster], { arrive: take }));
      } catch {
        // A failed draw doesn't add the chest to `grabbed`, so it stays on the screen and can be
        // tried again.
        Alerts.alert(Strings.somethingWrong, Strings.chestNotOpened, Strings.ok);
      }
    },
  };
}
