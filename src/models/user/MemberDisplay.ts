import { isInUS } from '@/core/session/languages';
import { MILES_PER_KM, wholeUnits } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { MemberRecord } from './MemberRecord';

/** Unknown parts are left out. */
const line = (...parts: (string | number | false | undefined)[]) =>
  parts.filter(Boolean).join(', ');

const metric = (km: number, metre: string, kilometre: string) =>
  km < 1 ? `${Math.floor(1000 * km)} ${metre}` : `${Math.floor(km)} ${kilometre}`;

/** How a member is shown in words. */
export class MemberDisplay extends MemberRecord {
  /** The profile was never completed. */
  needInfo(): boolean {
    return this.name === undefined;
  }

  genderDisplay(): string {
    return this.gender ? Strings.male : Strings.female;
  }

  /** As a sign in the text's own colour, not as the coloured picture that phones would make of it. */
  genderDisplay2(): string {
    return this.gender ? '♂\uFE0E' : '♀\uFE0E';
  }

  ageDisplay(): string {
    return `${this.age ?? ''}${Strings.yearsOld} `;
  }

  distanceDisplay(): string {
    if (this.distance === undefined) return '';
    if (isInUS()) return `${wholeUnits(MILES_PER_KM * this.distance)} ${Strings.mile}`;
    return metric(this.distance, Strings.m, Strings.km);
  }

  /** The line of the older lists, with the same units everywhere. */
  display(): string {
    return line(
      this.name,
      this.age && `${this.age}y`,
      this.genderDisplay(),
      this.distance !== undefined && metric(this.distance, 'm', 'km'),
    );
  }

  display2(): string {
    return line(this.name, this.age, this.genderDisplay2());
  }

  displayIntro(): string {
    return line(
      this.genderDisplay(),
      this.age && `${this.age}${Strings.yearsOld}`,
      this.distanceDisplay(),
    );
  }

  getInterests(): string {
    return (this.interests ?? []).map(({ title }) => title).join(',');
  }
}
