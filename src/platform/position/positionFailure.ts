import { isIOS } from '../os';

const reasons = {
  denied: ['User denied access to location services.', 'PERMISSION_DENIED'],
  unavailable: ['Unable to retrieve location.', 'CONNECTION_FAILED'],
  timeout: ['Unable to fetch location in time.', 'TIME_OUT'],
} as const;

/** The failure in the format of the two phones: an error on an iPhone, a text on Android. */
export function positionFailure(reason: keyof typeof reasons): Error | string {
  const [message, text] = reasons[reason];
  return isIOS ? new Error(message) : text;
}
