import { ApiClient } from '@/api/ApiClient';
import type { Once } from '@/api/route';
import { Constants } from '@/core/Constants';
import { changeOnce } from '@/core/changeOnce';
import { createStore } from '@/core/createStore';
import { setAsyncStorageItem } from '@/core/keep';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { changeUser } from '@/core/session/member';
import {
  getIsSpotlightActive,
  isSpotlightEnable,
  updateConfigInfoWhenGoPublicChange,
} from '@/core/session/spotlight';
import { session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { useUser } from '@/core/useUser';
import type { HostTerms } from '@/earnings/screens';
import { Strings } from '@/i18n/Strings';
import { askWinkQuestion, offerWinkHello } from '@/picks/offerWinks';
import { isScreenCovered } from '@/platform/coverings';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { openSpotlightPanel } from '@/rewards/openSpotlightPanel';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { offerAngelMission } from './angelMission';
import { askHostTerms, takeHostTerms } from './hostTerms';

/** The price of a call to a member who is no host. */
const CHANNEL = { title: '', price: 50 };

const client = () => ApiClient.sharedInstance();
const busy = createStore(false);

/** One operation for both, so that the last press counts. */
const setPublic = (isPublic: boolean, once: Once): Promise<unknown> =>
  isPublic ? client().channelCreate(CHANNEL, once) : client().channelDestroy(once);

/** Whether the member is visible in the lists and callable, according to the service. */
export function usePublicSwitch() {
  const user = useUser();
  return { isOn: Boolean(user?.createdChannelAt), isBusy: busy.use() };
}

/** Runs one change at a time. After a failure it loads the real state, since the request may have arrived. */
async function changing(change: () => Promise<void>): Promise<void> {
  if (busy.get()) return;
  busy.set(true);
  try {
    await change();
  } catch (error) {
    Alerts.failure(error);
    await renewUser().catch(() => {});
  } finally {
    busy.set(false);
  }
}

/** Offers the spotlight when the member becomes public, once per device. Returns whether it did. */
async function offerSpotlight(): Promise<boolean> {
  const { SHOW_SPOTLIGHT_PURCHASE_PANEL } = Constants;
  if (session.user?.isAngel || !isSpotlightEnable() || getIsSpotlightActive()) return false;
  if (await storage.get(SHOW_SPOTLIGHT_PURCHASE_PANEL)) return false;
  openSpotlightPanel('spotlight_gopublic_buy');
  setAsyncStorageItem(SHOW_SPOTLIGHT_PURCHASE_PANEL, 'true');
  return true;
}

/** Shows one offer at most, and none over a new spotlight. */
const offerMore = async (navigator: Navigator) =>
  isScreenCovered() ||
  (await offerSpotlight()) ||
  (await offerWinkHello('toggle', navigator)) ||
  askWinkQuestion(navigator);

async function open(navigator: Navigator, terms?: HostTerms): Promise<void> {
  if (session.user?.shouldShowEditDialog()) {
    const goOn = () => {
      if (!session.user?.shouldShowEditDialog()) void changing(() => open(navigator, terms));
    };
    (await catalog()).promptUpdateInfo(goOn, navigator);
    return;
  }
  await changeOnce(setPublic, [true], {
    which: 'public',
    show(answer) {
      const { created_channel_at } = Object(answer);
      changeUser({
        createdChannelAt: created_channel_at ?? new Date(serviceNow()).toISOString(),
        channelTitle: CHANNEL.title,
        price: CHANNEL.price,
      });
      updateConfigInfoWhenGoPublicChange(true);
    },
  });
  if (terms) {
    await takeVideo(terms.allowsVideo);
    quietly(() => offerAngelMission(navigator));
  }
  quietly(() => offerMore(navigator));
}

/** Whether a host takes video calls. A failure does not affect the main switch. */
async function takeVideo(toggle: boolean): Promise<void> {
  const reply = await client()
    .toggleVideoCall({ toggle })
    .catch(() => undefined);
  if (reply) changeUser({ allowVideoCall: toggle });
}

async function close(): Promise<void> {
  await changeOnce(setPublic, [false], {
    which: 'public',
    show() {
      changeUser({ createdChannelAt: undefined });
      updateConfigInfoWhenGoPublicChange(false);
    },
  });
  if (session.user?.isAngel) await takeVideo(false);
}

function askToDimSpotlight(navigator: Navigator): void {
  new DialogBuilder(navigator, {
    title: Strings.spotlight_reminder_title,
    message: Strings.spotlight_reminder_desc,
    cancelable: true,
    actions: [
      { text: Strings.spotlight_reminder_cancel },
      { text: Strings.spotlight_reminder_disable, onPress: () => void changing(close) },
    ],
  }).show();
}

/** Runs when the member uses the switch. */
export async function switchPublic(isOn: boolean, navigator: Navigator): Promise<void> {
  if (!isOn) return getIsSpotlightActive() ? askToDimSpotlight(navigator) : changing(close);
  if (!session.user?.isAngel) return changing(() => open(navigator));
  return changing(async () => {
    const terms = await askHostTerms(navigator);
    if (!terms) return;
    await takeHostTerms(terms);
    await open(navigator, terms);
  });
}
