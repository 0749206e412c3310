export interface PictureRequest {
  /** Lets the member choose the part to keep, in the proportions of `width` and `height`. */
  cropping?: boolean;
  width?: number;
  height?: number;
  cropperChooseText?: string;
  cropperCancelText?: string;
  /** Larger pictures are scaled down. */
  compressImageMaxWidth?: number;
  compressImageMaxHeight?: number;
}

/** A local picture to crop, with its new size. */
export interface CropRequest extends PictureRequest {
  path: string;
  width: number;
  height: number;
}

export interface Picture {
  /** A complete local address, for showing and uploading. */
  path: string;
  width: number;
  height: number;
  /** Bytes. */
  size: number;
}

/** The messages after a refused permission or a cancelled choice. */
export const failures = {
  library: 'Cannot access images. Please allow access if you want to be able to select images.',
  camera: 'User did not grant camera permission.',
  cancelled: 'User cancelled image selection',
} as const;
