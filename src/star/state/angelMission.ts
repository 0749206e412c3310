import { createStore } from '@/core/createStore';
import { EventBus } from '@/core/EventBus';
import { sameId } from '@/core/sameId';
import {
  shouldShowAngelMission,
  updateAngelMissionTaskAndCheckComplete,
} from '@/core/session/angelMission';
import { forgetAtLogout } from '@/core/session/forget';
import { isJALanguage } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { Pressed } from './Pressed';
import { starList } from './starLists';

/** A mission: a host has to call a number of members, from a list for this purpose. */
const nothing = { isDone: false, called: 0 };
const progress = createStore(nothing);
forgetAtLogout(() => progress.set(nothing));

export async function offerAngelMission(navigator: Navigator): Promise<void> {
  if (!(await shouldShowAngelMission())) return;
  const open = () => {
    progress.set({ isDone: false, called: session.angelMissionTask });
    navigator.showModal({ screen: 'views.StarlistView' });
  };
  (await catalog()).angelMissionDialog(open, navigator);
}

/** The host's progress, as the title of the list. */
export function useMissionTitle(): string {
  const { isDone, called } = progress.use();
  if (isDone) return Strings.starlistView_angelMissionDone;
  const { premium_chat_angel_call_mission: usual, premium_chat_angel_call_mission_jp: japanese } =
    session.config ?? {};
  const { title, goal = 0 } = (isJALanguage() ? japanese : usual) ?? {};
  return Strings.formatString(title, called, goal);
}

/** Closes the list when nobody is left to call. */
export async function endAngelMission(navigator: Navigator): Promise<void> {
  (await catalog()).angelmissionListEmptyDialog(() => navigator.dismissModal(), navigator);
}

let expected: Pressed | undefined;

/** A pressed call may still stop at a question or a paywall. It counts when it begins. */
export function expectCall(pressed: Pressed): void {
  expected = session.user?.isAngel ? pressed : undefined;
}

/** Removes a called member from the list, since each one counts once. */
function take({ member, contentType, isMission, navigator }: Pressed): void {
  if (contentType !== 'starAll' && !(contentType === 'lead' && session.user?.isSuperAngel)) return;
  const list = starList(contentType);
  list.remove(member.id);
  if (list.get().rows.length > 0) return;
  if (isMission) void endAngelMission(navigator);
  else void list.load();
}

EventBus.addListener('CallingViewOpened', async (call) => {
  const pressed = expected;
  expected = undefined;
  if (!pressed || call.type !== 'callOut') return;
  if (!sameId(call.room.other?.id, pressed.member.id)) return;
  take(pressed);
  const isDone = await updateAngelMissionTaskAndCheckComplete(pressed.member);
  progress.set({
    isDone: progress.get().isDone || isDone,
    called: session.angelMissionTask,
  });
});
