/*
 * Looks up the partner's native view once, on loading; without it the export is undefined.
 */
import { requireNativeComponent, UIManager } from 'react-native';
import type { PartnerHome as Home } from './types';

const VIEW = 'HomeKivo';

export const PartnerHome: Home = UIManager.hasViewManagerConfig(VIEW)
  ? requireNativeComponent(VIEW)
  : undefined;
