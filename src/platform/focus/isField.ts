/** Whether somebody writes there: switches and sliders are no fields, though the browser calls them inputs. */
export const isField = (target: unknown): target is HTMLInputElement | HTMLTextAreaElement =>
  target instanceof HTMLElement &&
  target.matches('textarea, input:not([type=checkbox], [type=radio], [type=range])');
