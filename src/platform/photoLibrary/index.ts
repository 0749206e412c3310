import { requestPermissionsAsync, saveToLibraryAsync } from 'expo-media-library/legacy';

/** Saves a picture to the member's photos. Resolves with whether they allow it. */
export async function savePicture(file: string): Promise<boolean> {
  const { granted } = await requestPermissionsAsync(true, []);
  if (granted) await saveToLibraryAsync(file);
  return granted;
}
