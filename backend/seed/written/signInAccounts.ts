import type { Provider } from '../../world/Accounts';

/** The providers with accounts of their own. Signing in by phone has another page. */
export const looks: Partial<Record<Provider, { name: string; colour: string }>> = {
  google: { name: 'Google', colour: '#4285f4' },
  apple: { name: 'Apple', colour: '#8e8e93' },
  line: { name: 'LINE', colour: '#18b504' },
  kakao: { name: 'Kakao', colour: '#fbe500' },
  facebook: { name: 'Facebook', colour: '#0866ff' },
};

/** Accounts that everybody has here, so that one press is enough. */
export const accounts = [
  { name: 'Mia Chen', email: 'mia@mail.example' },
  { name: 'Noah Park', email: 'noah@mail.example' },
];
