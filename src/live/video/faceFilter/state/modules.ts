/*
 * Describes every adjustable face filter setting as data. Short rows for skin and shape, and a
 * name map for the colour filters, are expanded once at load into the items of FUModules, which is
 * looked up by module type. The settings code walks these items to decide what differs from the
 * default, what "Auto" sets and what is sent to the engine.
 */
import type { Strings } from '@/i18n/Strings';
import type { PictureName } from '@/ui/images';

/**
 * These strings are also the top-level keys of the stored record. If one changes, records kept
 * earlier no longer pass the completeness check and the automatic settings take their place.
 */
export const FUModuleType = {
  Skin: 'FUModuleTypeBeautySkin',
  Shape: 'FUModuleTypeBeautyShape',
  Filter: 'FUModuleTypeFilter',
} as const;
export type FUModuleType = (typeof FUModuleType)[keyof typeof FUModuleType];

type TextName = Extract<keyof typeof Strings, `angelRadioView_${string}`>;

/** One adjustable setting of the face filters. */
export interface FaceFilterItem {
  /** The engine's name for it. */
  key: string;
  title: TextName;
  image: PictureName;
  defaultValue: number;
  maximumValue: number;
  /** The value set by "Auto". */
  autoValue?: number;
}

/**
 * The places matter: a row with its own maximum needs something in the autoValue place too, if
 * only undefined. Without a maximum, items() fills in 1.
 */
type Row = readonly [
  name: string,
  image: PictureName,
  defaultValue: number,
  autoValue?: number,
  maximumValue?: number,
];

/**
 * Each name ends up in both the key and the title: 'Whiten' gives FUBeautySkinItemWhiten and
 * angelRadioView_skinItemWhiten. FineSmooth is the one row with a range up to 6, and its automatic
 * value equals its default, so "Auto" leaves it unchanged.
 */
const skin: readonly Row[] = [
  ['FineSmooth', 'blurLevel_dark', 6, 6, 6],
  ['Whiten', 'colorLevel_dark', 0, 0.7],
  ['Ruddy', 'redLevel_dark', 0, 0.3],
  ['Sharpen', 'sharpen_dark', 0],
  ['FaceThreed', 'sharpen_dark', 0],
  ['EyeBrighten', 'eyeBright_dark', 0, 0.5],
  ['ToothWhiten', 'toothWhiten_dark', 0, 0.4],
  ['Circles', 'removePouchStrength_dark', 0, 0.35],
  ['Wrinkles', 'removeNasolabialFoldsStrength_dark', 0, 0.5],
];

/**
 * Rows with the default 0.5 are neutral in the middle of their range: for Chin, 0 is a change that
 * gets stored and sent, while 0.5 counts as untouched.
 */
const shape: readonly Row[] = [
  ['CheekThinning', 'cheekThinning_dark', 0, 0.4],
  ['CheekV', 'cheekV_dark', 0],
  ['CheekNarrow', 'cheekNarrow_dark', 0],
  ['CheekShort', 'cheekShort_dark', 0],
  ['CheekSmall', 'cheekSmall_dark', 0],
  ['CheekBones', 'intensityCheekbones_dark', 0],
  ['LowerJaw', 'intensityLowerJaw_dark', 0],
  ['EyeEnlarging', 'eyeEnlarging_dark', 0, 0.5],
  ['EyeCircle', 'intensityEyeCircle_dark', 0],
  ['Chin', 'intensityChin_dark', 0.5],
  ['Forehead', 'intensityForehead_dark', 0.5],
  ['Nose', 'intensityNose_dark', 0, 0.3],
  ['Mouth', 'intensityMouth_dark', 0.5],
  ['LipThick', 'intensityLipThick_dark', 0.5],
  ['EyeHeight', 'intensityEyeHeight_dark', 0.5],
  ['Canthus', 'intensityCanthus_dark', 0],
  ['EyeLid', 'intensityEyeLid_dark', 0],
  ['EyeSpace', 'intensityEyeSpace_dark', 0.5],
  ['EyeRotate', 'intensityEyeRotate_dark', 0.5],
  ['LongNose', 'intensityLongNose_dark', 0.5],
  ['Philtrum', 'intensityPhiltrum_dark', 0.5],
  ['Smile', 'intensitySmile_dark', 0],
  ['BrowHeight', 'intensityBrowHeight_dark', 0.5],
  ['BrowSpace', 'intensityBrowSpace_dark', 0.5],
  ['BrowThick', 'intensityBrowThick_dark', 0.5],
];

/**
 * Each key is both the engine's key and the picture name, and the value is the end of the title.
 * The constant type lets the compiler check that the pictures and texts exist.
 */
const filters = {
  ziran1: 'ZiRan1',
  zhiganhui1: 'ZhiGanHui1',
  mitao1: 'MiTao1',
  bailiang1: 'BaiLiang1',
  fennen1: 'FenNen1',
  lengsediao1: 'LengSeDiao1',
  nuansediao1: 'NuanSeDiao1',
  gexing1: 'GeXing1',
  xiaoqingxin1: 'XiaoQingXin1',
  heibai1: 'HeiBai1',
} as const;

/**
 * The title is cast, so the compiler doesn't notice a row whose text is missing from Strings. Add
 * the text along with the row.
 */
const items = (rows: readonly Row[], keys: string, titles: string): FaceFilterItem[] =>
  rows.map(([name, image, defaultValue, autoValue, maximumValue = 1]) => ({
    key: `${keys}${name}`,
    title: `angelRadioView_${titles}${name}` as TextName,
    image,
    defaultValue,
    autoValue,
    maximumValue,
  }));

/** All settings, in the order of the pages and their rows. */
export const FUModules: Readonly<Record<FUModuleType, readonly FaceFilterItem[]>> = {
  [FUModuleType.Skin]: items(skin, 'FUBeautySkinItem', 'skinItem'),
  [FUModuleType.Shape]: items(shape, 'FUBeautyShapeItem', 'shapeItem'),
  [FUModuleType.Filter]: Object.entries(filters).map(([key, title]) => ({
    key,
    title: `angelRadioView_filter${title}` as const,
    image: key as keyof typeof filters,
    defaultValue: 1,
    maximumValue: 1,
  })),
};

/**
 * Each key picks the rows of its page from FUModules, in the same order as there.
 */
export const FUModuleItems = [
  { key: FUModuleType.Skin, title: 'angelRadioView_beautySkin' },
  { key: FUModuleType.Shape, title: 'angelRadioView_beautyShape' },
  { key: FUModuleType.Filter, title: 'angelRadioView_filter' },
] as const;
