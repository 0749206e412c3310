/*
 * Holds the questions in one table that both the order and the look of the onboarding are read
 * from. `moveStep` takes its sequence from the order of the entries, and the screen chooses its
 * controls by the `show…` fields an entry has. The literal types are kept by `as const`, so the
 * ids form a union and `in` tells the entries apart, while `satisfies` still checks each against
 * `StepRecord`. Texts and tags are read once, as the module loads.
 */
import type { ImageSourcePropType } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { languages } from '../../languages/selectableLanguages';
import { getVoiceTypeTags } from '../VoiceTypeTags';
import { getWantTargetLabelTags } from '../WantTargetLabel';
import { Survey } from './Survey';

/**
 * A picture to choose by, standing for a boolean. In the gender list true is male, as in
 * `Answers`.
 */
interface Tile {
  title: string;
  image: ImageSourcePropType;
  value: boolean;
}

/**
 * Moving an entry changes the sequence, but not its `step` number, which has to be changed along
 * with it. The progress bar sets that number against the count of entries: Gender is 2 of 13.
 */
interface StepRecord {
  id: string;
  navBarTitle: string;
  /** The place in the sequence, counted from 1. */
  step: number;
  /**
   * The screen tests whether the key is there, not its value, so a step that must be answered
   * leaves it out.
   */
  canSkipStep?: boolean;
  showTextInput?: { placeholderText: string };
  showHorizontalList?: { list: readonly Tile[] };
  showWarningText?: { marginTop: number; title: string };
  showDatePicker?: true;
  /**
   * Its presence also makes the profile preview small. `sheetList` holds the choices of a second
   * level, which the survey opens from its `ad` row.
   */
  showFlatList?: { title: string; list: readonly object[]; sheetList?: readonly object[] };
  showAvatarPicker?: true;
}

/** The questions to a newcomer, one a screen. A step without a control draws itself. */
export const Steps = {
  DisplayName: {
    id: 'name',
    navBarTitle: Strings.edit_navTitle_profile,
    step: 1,
    showTextInput: { placeholderText: Strings.placeholderName },
  },
  Gender: {
    id: 'gender',
    navBarTitle: Strings.edit_navTitle_gender,
    step: 2,
    showHorizontalList: {
      list: [
        { title: Strings.male, image: ImageAssets.pic2, value: true },
        { title: Strings.female, image: ImageAssets.pic1, value: false },
      ],
    },
    showWarningText: { marginTop: 24, title: Strings.genderHint },
  },
  Birthday: {
    id: 'birthday',
    navBarTitle: Strings.edit_navTitle_birthday,
    step: 3,
    showDatePicker: true,
  },
  Language: {
    id: 'language',
    navBarTitle: Strings.edit_navTitle_language,
    step: 4,
    showFlatList: { title: Strings.edit_flatlist_language, list: languages },
  },
  VoiceType: {
    id: 'voice_type',
    navBarTitle: Strings.edit_navTitle_voiceType,
    step: 5,
    canSkipStep: true,
    showFlatList: { title: Strings.edit_flatlist_voiceType, list: getVoiceTypeTags() },
  },
  Avatar: {
    id: 'avatar',
    navBarTitle: Strings.dialogTempalte_upload_picture,
    step: 6,
    canSkipStep: true,
    showAvatarPicker: true,
  },
  Sms: { id: 'sms', navBarTitle: Strings.sms_navTitle, step: 7, canSkipStep: true },
  WantTarget: {
    id: 'wantTarget',
    navBarTitle: Strings.wantTargetFindMatchType,
    step: 8,
    canSkipStep: true,
    showFlatList: { title: Strings.edit_flatlist_wantTarget, list: getWantTargetLabelTags() },
  },
  PermissionNotification: { id: 'permission_notification', navBarTitle: '', step: 9 },
  PermissionMicrophone: { id: 'permission_microphone', navBarTitle: '', step: 10 },
  PermissionLocation: { id: 'permission_location', navBarTitle: '', step: 11 },
  PermissionATT: { id: 'permission_att', navBarTitle: '', step: 12 },
  Survey: {
    id: 'survey',
    navBarTitle: '',
    step: 13,
    canSkipStep: true,
    showFlatList: {
      title: Strings.surveyTitle,
      list: [Survey.Sns, Survey.Ad, Survey.Kol, Survey.Store, Survey.SelfSearch, Survey.Other],
      sheetList: [Survey.Ad_fb, Survey.Ad_ig, Survey.Ad_tiktok, Survey.Ad_google, Survey.Ad_other],
    },
  },
} as const satisfies Record<string, StepRecord>;

/**
 * A union of the literal entries. A field that only some of them have can be read after a check
 * such as `'showFlatList' in step`.
 */
export type Step = (typeof Steps)[keyof typeof Steps];
export type StepId = Step['id'];
