import { useState } from 'react';

/** Whether a screen is busy; it draws `LoadingOverlay` over itself while it is. */
export function useProgressHud() {
  const [isHudVisible, setHudVisible] = useState(false);
  return {
    isHudVisible,
    showProgressHUD: () => setHudVisible(true),
    dismissProgressHUD: () => setHudVisible(false),
  };
}
