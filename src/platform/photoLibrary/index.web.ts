/*
 * Offers the picture as a download, with no permission to ask for.
 */
import { downloadAs } from '../downloadAs';

export async function savePicture(file: string): Promise<boolean> {
  downloadAs(file, 'orlem.jpg');
  return true;
}
