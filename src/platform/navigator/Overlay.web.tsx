import { Fragment } from 'react';

/** In a browser whatever is drawn last lies on top. */
export const Overlay = Fragment;
