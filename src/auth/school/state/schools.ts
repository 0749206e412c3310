import { settings } from '@/core/settings';
import { isEmailAddress } from '@/core/wording';
import type { School } from './School';

/** Written so in every language. */
const regions: readonly [title: string, ...places: string[]][] = [
  ['北部', 'north'],
  ['中部', 'west'],
  ['南部', 'south'],
  ['東部', 'east'],
  ['離島', 'island'],
  ['其他', 'taiwan', 'foreign'],
];

/** The schools that a search finds, region by region. */
export function schoolsByRegion(schools: readonly School[], search: string) {
  const query = search.toLowerCase();
  const found = schools.filter(({ school_name, school_domain }) =>
    `${school_name}\n${school_domain}`.toLowerCase().includes(query),
  );
  return regions.map(([title, ...places]) => ({
    title,
    data: found.filter(({ locate = '' }) => places.includes(locate)),
  }));
}

/** Schools of these kinds have addresses of every form. */
const ANY_ADDRESS = ['military', 'foreign'];

/** Whether the school can have given somebody this address; the mail to it proves the rest. */
export function isSchoolAddress(email: string, domain: string): boolean {
  if (!domain || !isEmailAddress(email)) return false;
  if (ANY_ADDRESS.includes(domain)) return true;
  const aliases = settings.SCHOOL_DOMAIN_ALIASES.split(' ');
  const names = aliases.includes(domain) ? aliases : [domain];
  const host = `.${email.slice(email.lastIndexOf('@') + 1)}.`;
  return host.endsWith('.tw.') && names.some((name) => host.includes(`.${name}.`));
}
