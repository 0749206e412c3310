export interface SharedPicture {
  /** A JPEG on this device. */
  file: string;
  title?: string;
  /** Goes along where the system takes words beside a picture. */
  message?: string;
}
