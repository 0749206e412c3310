import { NativeBridge } from '@/core/NativeBridge';
import { settings } from '@/core/settings';
import { TokenReader } from '@/core/TokenReader';
import * as device from '@/platform/device';
import { request } from '@/platform/http';
import { languageTag } from '@/platform/lang';
import { scriptBundle } from '@/platform/scriptBundle';
import { catalogue } from './catalogue';
import { readReply } from './readReply';
import type { Held, Json, Route } from './route';
import type { Credentials } from './routes/signUp';
import { send } from './send';

type Operation<R> =
  R extends Route<infer Args, infer Result>
    ? R extends { prepared: true }
      ? () => (...args: Args) => Promise<Result>
      : (...args: Args) => Promise<Result>
    : never;
type Operations = { [Name in keyof typeof catalogue]: Operation<(typeof catalogue)[Name]> };

function createClient() {
  /** The sign-in data. The sign-in writes it, the logout takes the token away. */
  const authData: { token?: string; country_code?: string } = {};
  const defaultData: Record<string, string | number> = {
    device_model: device.model(),
    device_system_name: device.systemName(),
    device_system_version: device.systemVersion(),
    app_version: device.appVersion(),
    build_number: device.buildNumber(),
    locale: languageTag(),
    device_token: device.uniqueId(),
  };
  const held: Held = {
    session: authData,
    device: defaultData,
    settings,
    cloudUUID: NativeBridge.cloudUUID,
    storedToken: TokenReader.fetchUseToken,
  };

  const operations = Object.fromEntries(
    Object.entries(catalogue).map(([name, route]) => {
      const operation = (...args: unknown[]) => send(route, args, held);
      return [name, 'prepared' in route ? () => operation : operation];
    }),
  ) as Operations;

  return {
    ...operations,
    authData,
    defaultData,
    getDefaultData: () => defaultData,

    async login(credentials: Credentials) {
      const version = await scriptBundle?.runningVersion().catch(() => 0);
      if (version) defaultData.code_push_version = version;
      const sign = await signOf(credentials, held);
      return operations.login({ ...credentials, experiment_id: 1, sign });
    },

    fetchArticles: (
      ...[filter, hot]: [...Parameters<Operations['fetchArticles']>, hot?: boolean]
    ) => (hot ? operations.fetchHotArticles(filter) : operations.fetchArticles(filter)),

    /** The plain judgement tells whether to refuse the picture, the detailed one what it shows. */
    imageModeration: (picture: string, fields: Json, detailed = false) =>
      detailed
        ? operations.imageModerationInfo(picture, fields)
        : operations.imageModeration(picture, fields),

    /** The JSON at an absolute address, whatever it holds. */
    async fetchDataByEndpoint(address: string): Promise<unknown> {
      return readReply((await request(address)).body, { unchecked: true });
    },

    /** False for everybody who is not the partner's subscriber, and whenever the partner does not answer. */
    async checkVardoPass() {
      try {
        const { vardoPass } = await import('./vardoPass');
        return vardoPass(await operations.checkVardoPass());
      } catch {
        return false;
      }
    },
  };
}

async function signOf({ email, password }: Credentials, { device }: Held) {
  if (!email || !password) return undefined;
  const { loginSign } = await import('./loginSign');
  const passphrase = await NativeBridge.fetchLoginKey(email + password + device.device_token);
  return loginSign(email + password, passphrase);
}

let instance: ReturnType<typeof createClient> | undefined;

/** The app's one client of its server. */
export const ApiClient = {
  sharedInstance() {
    instance ??= createClient();
    return instance;
  },
};
