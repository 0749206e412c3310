/** An iPhone's story: the picture as a data address, and the address to which it leads. */
export interface Story {
  backgroundImage: string;
  deeplinkingUrl: string;
}

/** The same for Android. */
export interface AndroidStory {
  backgroundAsset: string;
  attributionLink: string;
}
