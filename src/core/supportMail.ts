import type { User } from '@/models/User';
import { appVersion, model, systemName, systemVersion } from '@/platform/device';
import { session } from './session/state';
import { settings } from './settings';

const describe = ({ id, email = '' }: User) => `[User]${id}[Email]${email}`;

const aboutDevice = () =>
  `[Device]${model()}[System]${systemName()}[OS]${systemVersion()}[Version]${appVersion()}`;

/** Who writes, and from which device: the last line of a letter. */
export const aboutSender = () => (session.user ? describe(session.user) : '') + aboutDevice();

/** A link to a letter to the people behind the app, which the member goes on writing. */
export function supportMail(subject: string, lines: readonly string[]): string {
  const fields = { subject, body: lines.join('\r\n'), cc: '' };
  const query = Object.entries(fields).map(([key, text]) => `${key}=${encodeURIComponent(text)}`);
  return `mailto:${settings.SUPPORT_EMAIL}?${query.join('&')}`;
}
