/*
 * Builds a modal dialog from page elements and removes it again once it is answered. Buttons, the
 * back key, the browser's cancel event and a click on the backdrop all end in `close`, which
 * undoes the setup and then reports to the caller. The last three go through `dismiss`, which
 * respects `cancelable`.
 */
import { onBackKey } from '../backKey';
import { coverScreen } from '../coverings';
import type { AlertButton } from './types';

interface Dialog {
  title?: string;
  message?: string;
  /** Stands above the buttons. */
  content?: HTMLElement;
  /**
   * Their order matters: the position here is the index that `onClosed` receives.
   */
  buttons: readonly AlertButton[];
  /** A press beside the dialog or the back key closes it. */
  cancelable: boolean;
  /** Stands at the bottom edge, like an action sheet. */
  sheet?: boolean;
}

/**
 * A dialog of the page in place of the system's: above all layers of the app, and alone in reach of keyboard and screen
 * reader. Reports the index of the pressed button, or undefined when dismissed.
 */
export function showDialog(
  { title, message, content, buttons, cancelable, sheet }: Dialog,
  onClosed: (index?: number) => void,
) {
  const dialog = element('dialog', sheet ? 'orlem-dialog orlem-sheet' : 'orlem-dialog');
  const gone = coverScreen();
  // Cleans up fully before it reports, so `onClosed` can open another dialog without this one in
  // its way.
  const close = (index?: number) => {
    gone();
    backKey.remove();
    // Returns the focus to where it was.
    dialog.close();
    dialog.remove();
    onClosed(index);
  };
  // Returns true even when the dialog must stay, so that the key press is used up and doesn't
  // reach older handlers behind the dialog.
  const dismiss = () => {
    if (cancelable) close();
    return true;
  };
  const backKey = onBackKey(dismiss);
  dialog.oncancel = (event) => {
    // Otherwise the browser would close the dialog by itself, leaving the element, the cover and
    // the key handler behind and the caller without an answer.
    event.preventDefault();
    dismiss();
  };
  dialog.onclick = (event) => {
    // A click on the backdrop has the dialog itself as its target, one on a button has the button.
    if (event.target === dialog) dismiss();
  };

  // An empty title falls through to the message; null leaves the dialog without a label.
  dialog.ariaLabel = title || message || null;
  if (title) dialog.append(element('h2', '', title));
  if (message) dialog.append(element('p', '', message));
  if (content) dialog.append(content);
  // Exactly two buttons stand side by side; any other number, and every sheet, is stacked.
  const row = element('div', buttons.length === 2 && !sheet ? 'orlem-pair' : '');
  for (const [index, { text, style }] of buttons.entries()) {
    const button = element('button', style ?? '', text);
    button.onclick = () => close(index);
    row.append(button);
  }
  // The styles live inside the dialog, so they come and go with it.
  dialog.append(element('style', '', look), row);
  document.body.append(dialog);
  // Has to follow the append: `showModal` throws for an element outside the document.
  dialog.showModal();
}

/**
 * Sets the text as `textContent`, so characters such as < appear as they are and are not read as
 * markup.
 */
export function element<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  className: string,
  text = '',
): HTMLElementTagNameMap[Name] {
  return Object.assign(document.createElement(name), { className, textContent: text });
}

/**
 * A button's `style` is its class here. 'default' has no rule of its own; the last button outside
 * a sheet turns blue unless it is 'cancel' or 'destructive'.
 */
const look = `
.orlem-dialog {
  box-sizing: border-box; width: min(300px, calc(100vw - 48px)); padding: 24px 16px 16px;
  border: 0; border-radius: 24px; background: #252329; color: #fff; text-align: center;
  font: 16px/1.4 -apple-system, sans-serif; overflow-wrap: break-word;
}
.orlem-dialog[open] { animation: orlem-come 160ms ease-out; }
.orlem-dialog::backdrop { background: rgba(0, 0, 0, 0.55); }
.orlem-dialog :is(h2, p, button) { unicode-bidi: plaintext; }
.orlem-dialog h2 { margin: 0 8px 8px; font-size: 18px; font-weight: 700; line-height: 1.4; }
.orlem-dialog p { margin: 0 8px 8px; color: rgba(255, 250, 245, 0.86); white-space: pre-line; }
.orlem-dialog div { display: grid; gap: 8px; margin-top: 16px; }
.orlem-dialog .orlem-pair { grid-template-columns: 1fr 1fr; }
.orlem-dialog button {
  min-height: 48px; padding: 8px 12px; border: 0; border-radius: 24px; cursor: pointer;
  background: rgba(255, 248, 240, 0.09); color: inherit; font: inherit; font-weight: 700;
}
.orlem-dialog button:hover { background: rgba(255, 255, 255, 0.14); }
.orlem-dialog:not(.orlem-sheet) button:last-child:not(.cancel, .destructive) { background: #0074e2; }
.orlem-dialog button.cancel { color: rgba(255, 255, 255, 0.72); font-weight: 400; }
.orlem-dialog button.destructive { color: #ff6b98; }
.orlem-sheet { max-width: none; width: min(398px, var(--phone-width, 100vw) - 16px);
  margin-bottom: calc(var(--below-phone, 0px) + 8px); }
@keyframes orlem-come { from { opacity: 0; transform: translateY(8px); } }
@media (prefers-reduced-motion: reduce) { .orlem-dialog[open] { animation: none; } }
`;
