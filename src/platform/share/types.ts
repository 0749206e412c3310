export interface SharedPicture {
  /** A JPEG on this device. */
  file: string;
  title?: string;
  /** Sent along where the system allows a text with a picture. */
  message?: string;
}
