import type { FunctionComponent, ReactNode } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

export const Overlay: FunctionComponent<{ children: ReactNode }> = FullWindowOverlay;
