/** One step of the member's wish to look better. */
export interface FaceFilterChange {
  /** "FUModuleTypeBeautySkin", "FUModuleTypeBeautyShape" or "FUModuleTypeFilter". */
  module: string;
  /** What is changed; in the filter module the filter itself, or "origin" for none. */
  key: string;
  value: number;
}

/** Stands between the camera and whoever sees its picture. */
export interface FaceFilter {
  change(change: FaceFilterChange): void;
  /** Answers the changed picture, or the camera's own where it can't be changed. */
  begin(camera: MediaStream): MediaStream;
  end(): void;
}

/** Phones let nobody at the camera's pictures on their way. */
export const plainCamera: FaceFilter = { change() {}, begin: (camera) => camera, end() {} };
