import { isIOS } from '../os';

const reasons = {
  denied: ['User denied access to location services.', 'PERMISSION_DENIED'],
  unavailable: ['Unable to retrieve location.', 'CONNECTION_FAILED'],
  timeout: ['Unable to fetch location in time.', 'TIME_OUT'],
} as const;

/** The failure as the two phones report it: an iPhone with an error, Android with a text. */
export function positionFailure(reason: keyof typeof reasons): Error | string {
  const [message, text] = reasons[reason];
  return isIOS ? new Error(message) : text;
}
