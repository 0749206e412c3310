import { serviceNow } from '@/core/time/serviceClock';
import { storage } from '@/platform/storage';
import type { CallMission } from '../config/paidChat';
import { sameId } from '../sameId';
import { isJALanguage } from './languages';
import { type Id, session } from './state';

/** Spelt so on the devices. */
const COMPLETED_AT = 'AneglMissionTimestamp';

/** A mission is for hosts who are not top hosts. */
function offered(mission?: CallMission): CallMission | undefined {
  const { user } = session;
  return mission?.enabled && user?.isAngel && !user.isSuperAngel ? mission : undefined;
}

/** Whether a host is offered the next mission: at first, and again some time after the last was completed. */
export async function shouldShowAngelMission(): Promise<boolean> {
  const mission = offered(session.config?.premium_chat_angel_call_mission);
  if (!mission) return false;
  session.timestamp ||= Number(await storage.get(COMPLETED_AT));
  return serviceNow() >= session.timestamp + 1000 * (mission.duration ?? 0);
}

/** Counts the member whom a host has talked to, each once in a run; true when that completes the mission. */
export async function updateAngelMissionTaskAndCheckComplete(member?: {
  id?: Id;
}): Promise<boolean> {
  const mission = offered(
    isJALanguage()
      ? session.config?.premium_chat_angel_call_mission_jp
      : session.config?.premium_chat_angel_call_mission,
  );
  if (!mission) return false;
  const id = member?.id;
  if (id && !session.checkHasCalledUser.some((called) => sameId(called, id))) {
    session.checkHasCalledUser.push(id);
    session.angelMissionTask += 1;
  }
  if (session.angelMissionTask < (mission.goal ?? Number.POSITIVE_INFINITY)) return false;
  session.angelMissionTask = 0;
  session.timestamp = serviceNow();
  await storage.set(COMPLETED_AT, String(session.timestamp));
  return true;
}
