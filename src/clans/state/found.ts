import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { payOnce } from '@/core/payOnce';
import { renewUser } from '@/core/renewUser';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { Alerts } from '@/ui/dialogs/Alerts';
import { FOUNDING_CANS, isPresident } from './clanRules';
import { sendPicture } from './lead';
import { renewClan } from './ownClan';

interface NewClan {
  name: string;
  description: string;
  /** The picture's address on this phone. */
  image: string;
}

const hasClan = () => Boolean(session.user?.groupConfig?.group_id);

/** The picture of a new clan. Sending it needs the clan's id, which only the own record has. */
let waiting: string | undefined;
forgetAtLogout(() => {
  waiting = undefined;
});

/** Sends a new clan's picture, once the clan's id is known. */
export async function bringPicture(): Promise<void> {
  if (!waiting || !hasClan() || !isPresident()) return;
  const picture = waiting;
  waiting = undefined;
  await sendPicture(picture).catch(Alerts.failure);
  void renewClan(['clan']);
}

async function moveIn({ image }: NewClan): Promise<void> {
  waiting = image;
  if (!hasClan()) await renewUser().catch(() => {});
  await bringPicture();
}

/** Answers whether the clan exists. */
export async function foundClan(clan: NewClan): Promise<boolean> {
  const isFounded = await payOnce(ApiClient.sharedInstance().createClanGroups, [clan], {
    cans: FOUNDING_CANS,
    // One per member, whatever its name.
    which: 'clan',
    // It keeps the name under which it was founded: another one costs cans.
    async amend(isFounded) {
      EventBus.emit('DoneAfterAll', { cans: FOUNDING_CANS });
      return isFounded;
    },
    arrive: (isFounded) => void (isFounded && moveIn(clan)),
  });
  if (isFounded) await moveIn(clan);
  return isFounded ?? false;
}
