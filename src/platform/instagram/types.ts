export interface Story {
  /** A picture on this device. */
  picture: string;
  /** The story's link. */
  link: string;
  /** The app's id at Facebook, which Instagram requires. */
  appId: string;
}
