import { Constants } from '@/core/Constants';
import { setAsyncStorageItem } from '@/core/keep';
import { calling } from '@/platform/calling';
import { storage } from '@/platform/storage';
import { type FaceFilterItem, FUModules, FUModuleType } from './state/modules';

type Values = Readonly<Record<string, { value: number }>>;
/** The settings of all face filters, with one colour filter at most. */
export type FaceFilterRecord = Readonly<Record<FUModuleType, Values>>;

const { Skin, Shape, Filter } = FUModuleType;
const types = [Skin, Shape, Filter];
const ORIGIN = 'origin';

const send = (module: FUModuleType, key: string, value: number) =>
  calling.updateFaceFilter({ module, key, value });

/** Whether a setting differs from the default. A filter counts at any strength. */
export const isSet = (
  module: FUModuleType,
  { key, defaultValue }: FaceFilterItem,
  record: FaceFilterRecord,
): boolean => {
  const entry = record[module][key];
  return entry !== undefined && (module === Filter || entry.value !== defaultValue);
};

const automatic = (module: FUModuleType): Values =>
  Object.fromEntries(
    FUModules[module].flatMap(({ key, autoValue }) =>
      autoValue ? [[key, { value: autoValue }]] : [],
    ),
  );

export const getAutoModeValue = (): FaceFilterRecord => ({
  [Skin]: automatic(Skin),
  [Shape]: automatic(Shape),
  [Filter]: {},
});

function keep(record: FaceFilterRecord): FaceFilterRecord {
  setAsyncStorageItem(Constants.FACE_FILTER_SETTING, record);
  return record;
}

/** Settings that are incomplete or in another build's format are ignored. */
function readRecord(text: string): FaceFilterRecord | undefined {
  try {
    const kept = JSON.parse(text);
    const isWhole = types.every((module) =>
      Object.values(kept[module]).every((entry) => Number.isFinite(Object(entry).value)),
    );
    return isWhole ? kept : undefined;
  } catch {
    return undefined;
  }
}

/** Loads the last settings, or the automatic ones, and by default applies them to the camera. */
export async function syncFaceFilterSetting({ shouldUpdateFaceFilter = true } = {}) {
  const text = await storage.get(Constants.FACE_FILTER_SETTING).catch(() => null);
  const record = (text && readRecord(text)) || getAutoModeValue();
  if (!shouldUpdateFaceFilter) return record;
  for (const module of types) {
    for (const item of FUModules[module]) {
      const { value = item.defaultValue } = record[module][item.key] ?? {};
      if (isSet(module, item, record)) send(module, item.key, value);
    }
  }
  return record;
}

/** Applies a change to the video at once. The settings are stored later. */
export function changeLooks(
  record: FaceFilterRecord,
  module: FUModuleType,
  key: string,
  value: number,
): FaceFilterRecord {
  send(module, key, value);
  const others = module === Filter ? {} : record[module];
  return { ...record, [module]: { ...others, [key]: { value } } };
}

export const keepLooks = keep;

/** Resets a module to its defaults. */
export function resetLooks(record: FaceFilterRecord, module: FUModuleType): FaceFilterRecord {
  for (const item of FUModules[module]) {
    if (isSet(module, item, record)) send(module, item.key, item.defaultValue);
  }
  if (module === Filter) send(Filter, ORIGIN, 0);
  return keep({ ...record, [module]: {} });
}

export function setFilterToAutoMode(
  record: FaceFilterRecord,
  module: FUModuleType,
): FaceFilterRecord {
  for (const { key, autoValue, defaultValue } of FUModules[module]) {
    send(module, key, autoValue ?? defaultValue);
  }
  return keep({ ...record, [module]: automatic(module) });
}
