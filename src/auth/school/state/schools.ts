import { settings } from '@/core/settings';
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

export function isSchoolAddress(email: string, domain: string): boolean {
  if (ANY_ADDRESS.includes(domain)) return true;
  const aliases = settings.SCHOOL_DOMAIN_ALIASES.split(' ');
  const names = domain && aliases.includes(domain) ? aliases : [domain];
  return email.endsWith('.tw') && names.some((name) => email.includes(name));
}
