import type { ImageSourcePropType, ImageURISource } from 'react-native';
import { isInUS } from '@/core/session/languages';
import { MILES_PER_KM } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { artwork } from '@/platform/artwork';
import { MemberRecord } from './MemberRecord';

/** Shown once checked by the server, or when there is nothing to check. */
const isShowable = (reviewStatus?: string) => reviewStatus === 'none' || reviewStatus === 'passed';

/** What is not known is left out. */
const line = (...parts: (string | number | false | undefined)[]) =>
  parts.filter(Boolean).join(', ');

const metric = (km: number, metre: string, kilometre: string) =>
  km < 1 ? `${Math.floor(1000 * km)} ${metre}` : `${Math.floor(km)} ${kilometre}`;

/** How a member is shown: in words and in pictures. */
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
    if (isInUS()) return `${Math.floor(MILES_PER_KM * this.distance)} ${Strings.mile}`;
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

  getDefaultProfilePicture(): ImageSourcePropType {
    return this.gender ? artwork.pic2 : artwork.pic1;
  }

  getAvatarSource(): ImageSourcePropType {
    return this.sourceOf(this.picture?.asset?.url ?? this.picture?.thumb?.url);
  }

  getAvatarSource2(): ImageSourcePropType {
    return this.sourceOf(this.profilePicture?.asset?.thumb?.url);
  }

  getProfilePicture(): ImageSourcePropType {
    return this.reviewedPicture(this.profilePicture?.asset?.url);
  }

  getProfilePictureNormal(): ImageSourcePropType {
    return this.reviewedPicture(this.profilePicture?.asset?.normal?.url);
  }

  private reviewedPicture(url?: string): ImageSourcePropType {
    // Pictures get a new address when they change, so the cached one is always right.
    return isShowable(this.profilePicture?.review_status)
      ? this.sourceOf(url, 'force-cache')
      : this.getDefaultProfilePicture();
  }

  private sourceOf(uri?: string, cache?: ImageURISource['cache']): ImageSourcePropType {
    return uri ? { uri, ...(cache && { cache }) } : this.getDefaultProfilePicture();
  }
}
