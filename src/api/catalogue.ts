import { account } from './routes/account';
import { calls } from './routes/calls';
import { clans } from './routes/clans';
import { common } from './routes/common';
import { contact } from './routes/contact';
import { contests } from './routes/contests';
import { earnings } from './routes/earnings';
import { forum } from './routes/forum';
import { friends } from './routes/friends';
import { hosting } from './routes/hosting';
import { levels } from './routes/levels';
import { matches } from './routes/matches';
import { notifications } from './routes/notifications';
import { profiles } from './routes/profiles';
import { randomText } from './routes/randomText';
import { rankings } from './routes/rankings';
import { rewards } from './routes/rewards';
import { rooms } from './routes/rooms';
import { sideServices } from './routes/sideServices';
import { signUp } from './routes/signUp';
import { topPicks } from './routes/topPicks';
import { wallet } from './routes/wallet';

/** Every operation of the server by its name, one file a family of routes. */
export const catalogue = {
  ...account,
  ...calls,
  ...clans,
  ...common,
  ...contact,
  ...contests,
  ...earnings,
  ...forum,
  ...friends,
  ...hosting,
  ...levels,
  ...matches,
  ...notifications,
  ...profiles,
  ...randomText,
  ...rankings,
  ...rewards,
  ...rooms,
  ...sideServices,
  ...signUp,
  ...topPicks,
  ...wallet,
};
