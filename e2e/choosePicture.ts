import type { Page } from '@playwright/test';
import { Resvg } from '@resvg/resvg-js';
import { button } from './journey';

/** Chooses a picture of one colour from the phone's library, after a press on the button that asks for one. */
export async function choosePicture(page: Page, opener: string, colour = 'seagreen') {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400"><path fill="${colour}" d="M0 0h400v400H0z"/></svg>`;
  const chooser = page.waitForEvent('filechooser');
  await button(page, opener).click();
  await button(page, 'Choose From Library').click();
  const buffer = Buffer.from(new Resvg(svg).render().asPng());
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer });
}
