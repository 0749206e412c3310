import type { FirstProfile } from '@/api/routes/signUp';
import { onlyDateFormat2 } from '@/core/time/dates';
import type { MessageKey } from '@/i18n/languages';
import type { Picture } from '@/models/Picture';
import type { User } from '@/models/User';
import type { LangData, LanguageId } from '../../languages/LanguageListLoader';
import type { VoiceTag } from '../../onboarding/VoiceTypeTags';
import type { RegisteredPictures } from './RegisteredPictures';

/** A newcomer's entries on the one page. */
export interface ProfileFields {
  name: string;
  birthday?: Date;
  /** True is male. */
  gender?: boolean;
  languages: readonly LanguageId[];
  langData?: LangData;
  voiceType?: VoiceTag;
  /** The picture as the form itself asks for it. */
  pictures?: RegisteredPictures;
  /** The picture that was uploaded on the screen after the form. */
  profilePictureId?: Picture['id'];
}

/** The service's rules for the member's picture. */
export type PictureRules = Pick<User, 'skipAvatar' | 'enableSignupUploadAvatar'>;

/** Everything that is missing, in the form's order. */
export function problemsIn(
  { name, gender, birthday, pictures }: ProfileFields,
  { skipAvatar }: PictureRules,
): MessageKey[] {
  const checks: [isMissing: boolean, problem: MessageKey][] = [
    [name.replaceAll(' ', '') === '', 'nameEmptyError'],
    [!skipAvatar && !pictures, 'pictureEmptyError'],
    [gender === undefined, 'genderError'],
    [birthday === undefined, 'birthdayError'],
  ];
  return checks.flatMap(([isMissing, problem]) => (isMissing ? problem : []));
}

/** The form as the service takes it. */
export function profileOf(
  { name, birthday, gender, languages, voiceType, pictures, profilePictureId }: ProfileFields,
  { skipAvatar, enableSignupUploadAvatar }: PictureRules,
): FirstProfile {
  const asksForPicture = !skipAvatar && !enableSignupUploadAvatar;
  return {
    name,
    birthday: onlyDateFormat2(birthday),
    gender,
    languages,
    voice_type: voiceType?.id,
    ...(asksForPicture
      ? { picture_id: pictures?.blur?.id, profile_picture_id: pictures?.normal?.id }
      : { profile_picture_id: profilePictureId }),
  };
}
