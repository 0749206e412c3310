import { requestPermissionsAsync, saveToLibraryAsync } from 'expo-media-library/legacy';

/** Puts a picture among the member's own. Completes with whether they allow it. */
export async function savePicture(file: string): Promise<boolean> {
  const { granted } = await requestPermissionsAsync(true, []);
  if (granted) await saveToLibraryAsync(file);
  return granted;
}
