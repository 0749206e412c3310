import { Constants } from '@/core/Constants';
import { setAsyncStorageItem } from '@/core/keep';
import { calling } from '@/platform/calling';
import { storage } from '@/platform/storage';
import { type FaceFilterItem, FUModules, FUModuleType } from './state/modules';

type Values = Readonly<Record<string, { value: number }>>;
/** How the member wants to look. Of the filters there is one at most. */
export type FaceFilterRecord = Readonly<Record<FUModuleType, Values>>;

const { Skin, Shape, Filter } = FUModuleType;
const types = [Skin, Shape, Filter];
const ORIGIN = 'origin';

const send = (module: FUModuleType, key: string, value: number) =>
  calling.updateFaceFilter({ module, key, value });

/** Whether the member has changed something. A filter is a change whatever its strength. */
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

/** What was kept by a build that wrote it otherwise, or only in part, is as good as nothing. */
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

/** The looks of last time, or those that suit most. The camera's picture takes them on unless told otherwise. */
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

/** The picture follows at once; the record is kept when the member has decided. */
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

/** All about the module is as it was. */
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
