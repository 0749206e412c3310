// A phone is a program of its own: when it is switched off, all its timers and connections go with it.
import { Phone, type PhoneOptions } from './Phone';

interface Question {
  readonly id: number;
  readonly name: string;
  readonly given: readonly unknown[];
}

let phone: Phone;
// The app's own promises that fail unheard do no harm on a phone either.
process.on('unhandledRejection', () => {});
process.on('disconnect', () => process.exit());
process.on('message', async ({ id, name, given }: Question) => {
  try {
    if (name === 'start') phone = new Phone(given[0] as PhoneOptions);
    const call = Reflect.get(phone, name);
    const answer = name === 'start' ? undefined : await call.apply(phone, given);
    process.send?.({ id, answer });
  } catch (error) {
    process.send?.({ id, error: error instanceof Error ? error.message : String(error) });
  }
});
