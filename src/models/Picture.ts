interface Size {
  url?: string;
}

interface Asset extends Size {
  thumb?: Size;
  normal?: Size;
  medium?: Size;
}

/** A picture as the server sends it: one address a size. Which sizes are there depends on the picture's kind. */
export interface Picture extends Asset {
  id?: number;
  asset?: Asset;
  /** The unblurred sizes. */
  clear?: Asset;
  review_status?: 'none' | 'pending' | 'passed' | 'rejected';
}
