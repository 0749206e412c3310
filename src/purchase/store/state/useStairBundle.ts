/*
 * Loads the bundle in two steps and sells it. The offer from the API fills the content at once and
 * is then used to find the matching product, whose title serves as the price. Until that product
 * is there, buy does nothing. A retry raises the attempt count, which runs the effect again.
 */
import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseUnderWay } from '../../state/delivery';
import { IAPManager } from '../../state/IAPManager';
import type { IAPProductItem } from '../../state/IAPProductItem';
import { isBusy, whileBusy } from '../../state/openPaywalls';
import { tellWhy } from '../../state/outcomes';
import { newsOf } from '../../state/takeReceipt';
import { bundleContent, type StairBundleContent } from './stairBundle';

/** The bundle on offer. Its price comes from the phone's store, later than its content. */
export function useStairBundle(navigator: Navigator) {
  const [content, setContent] = useState<StairBundleContent>();
  const [item, setItem] = useState<IAPProductItem>();
  const [hasFailed, setFailed] = useState(false);
  const [attempt, setAttempt] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks again
  useEffect(() => {
    setFailed(false);
    load().catch(() => setFailed(true));

    async function load() {
      const offer = await ApiClient.sharedInstance().getStairBundleInfo();
      setContent(bundleContent(offer));
      const found = await IAPManager.loadStairBundle(offer);
      setItem(found);
      // A product that is not found counts as a failure too, though nothing was thrown.
      setFailed(!found);
    }
  }, [attempt]);

  async function buy() {
    if (!item || isBusy()) return;
    try {
      const lines = newsOf(await whileBusy(() => IAPManager.purchaseProduct(item)));
      if (lines) alert(lines);
      navigator.close();
    } catch (error) {
      // A purchase still under way closes the screen before the member is told; after other errors
      // it stays open.
      if (error instanceof PurchaseUnderWay) navigator.close();
      tellWhy(navigator, error);
    }
  }
  return { content, price: item?.title, hasFailed, retry: () => setAttempt(attempt + 1), buy };
}
