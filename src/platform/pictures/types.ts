export interface PictureRequest {
  /** The member chooses the part to keep, in the shape and size of `width` and `height`. */
  cropping?: boolean;
  width?: number;
  height?: number;
  cropperChooseText?: string;
  cropperCancelText?: string;
  /** A larger picture is made smaller. */
  compressImageMaxWidth?: number;
  compressImageMaxHeight?: number;
}

/** A picture of the device to be cropped, and the size it shall have. */
export interface CropRequest extends PictureRequest {
  path: string;
  width: number;
  height: number;
}

export interface Picture {
  /** A complete local address, fit for showing and uploading. */
  path: string;
  width: number;
  height: number;
  /** Bytes. */
  size: number;
}

/** How a failure reads when the member has refused the permission, or turned back without a picture. */
export const failures = {
  library: 'Cannot access images. Please allow access if you want to be able to select images.',
  camera: 'User did not grant camera permission.',
  cancelled: 'User cancelled image selection',
} as const;
