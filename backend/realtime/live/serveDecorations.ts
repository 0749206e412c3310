import type { Router } from '../../http/Router';
import { choices, decorations } from '../../seed/decorations';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import type { Json } from '../database/tree';

/** The database keeps lists as children with numbers; in a file they are lists again. */
function published(value: Json): Json {
  if (typeof value !== 'object' || value === null) return value;
  const children = Object.entries(value).map(([key, child]) => [key, published(child)] as const);
  return children.every(([key], place) => key === String(place))
    ? children.map(([, child]) => child)
    : Object.fromEntries(children);
}

/** The members' decorations and choices stand in the database, and in the files that every device starts with. */
export function serveDecorations(world: World, live: Database, router: Router): void {
  live.set('radio_rewards', decorations(world));
  live.set('radio_user_custom_reward', choices(world));
  router.addAll({
    'GET /reward.json': () => published(live.read('radio_rewards') ?? {}),
    'GET /custom_reward_setting.json': () => published(live.read('radio_user_custom_reward') ?? {}),
  });
}
