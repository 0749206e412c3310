import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

/** The home of the partner's live product, which draws itself. Builds without the partner's module have none. */
export type PartnerHome = ComponentType<Pick<ViewProps, 'style'>> | undefined;
