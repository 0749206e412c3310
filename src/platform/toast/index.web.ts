/*
 * Shows a short text near the bottom of the page for two seconds, where the system counts as
 * Android, and otherwise does nothing.
 */
import { isAndroid } from '../os';

const SHOWN_MS = 2000;

const look = `
  position: fixed; inset: auto 0 calc(var(--below-phone, 0px) + 96px); width: fit-content; max-width: 280px; margin: 0 auto;
  padding: 10px 18px; border: 0; border-radius: 22px; background: #252329; color: #fff;
  font: 14px/1.4 -apple-system, sans-serif; text-align: center; pointer-events: none;
`;

export function toast(text: string): void {
  if (!isAndroid) return;
  const shown = document.createElement('output');
  shown.textContent = text;
  shown.style.cssText = look;
  // Popovers also lie above open dialogs.
  shown.popover = 'manual';
  // An element has to be in the page before `showPopover`, which throws otherwise.
  document.body.append(shown);
  shown.showPopover();
  setTimeout(() => shown.remove(), SHOWN_MS);
}
