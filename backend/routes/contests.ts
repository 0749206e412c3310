import type { contests as family } from '@/api/routes/contests';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { unreadable } from '../world/refusals';
import { knights } from './knights';
import { monsters } from './monsters';
import { pk } from './pk';

/** Diamonds are promised once a signature comes back. */
const redeem = ({ world, me, text }: ApiRequest) => {
  if (!world.signs.use(me, text('sign'))) throw unreadable();
};

export const contests: HandlersFor<typeof family> = {
  ...pk,
  ...knights,

  ...monsters,

  fetchDiamondMissionSign: ({ world, me }) => ({ sign: world.signs.issue(me) }),
  streamerDiamondMission: redeem,
  interactDiamondMission: redeem,
};
