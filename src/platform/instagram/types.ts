export interface Story {
  /** A picture on this device. */
  picture: string;
  /** The address to which the story leads. */
  link: string;
  /** Under which Facebook knows the app: Instagram takes stories from no other. */
  appId: string;
}
