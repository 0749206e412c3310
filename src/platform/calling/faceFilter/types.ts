/** A change to one setting of the face filter. */
export interface FaceFilterChange {
  /** "FUModuleTypeBeautySkin", "FUModuleTypeBeautyShape" or "FUModuleTypeFilter". */
  module: string;
  /** The setting; in the filter module the filter's name, or "origin" for none. */
  key: string;
  value: number;
}

/** Processes the camera's picture before it is shown or sent. */
export interface FaceFilter {
  change(change: FaceFilterChange): void;
  /** Returns the filtered stream, or the camera's own where filters don't work. */
  begin(camera: MediaStream): MediaStream;
  end(): void;
}

/** Phones offer no access to the camera's pictures. */
export const plainCamera: FaceFilter = { change() {}, begin: (camera) => camera, end() {} };
