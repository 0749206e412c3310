import { requestReview } from 'expo-store-review';
import { nativeModule } from '../native';

const purchases = nativeModule<{ queryPurchases(): void }>('ExtraModulesManager');

/** Opens the store's rating window; the store decides whether it is time for one. */
export const requestStoreReview = (): void => void requestReview().catch(() => {});

/** Android answers with the event `QueryAndroidPurchases`. */
export const queryPurchases = (): void => purchases.queryPurchases?.();
