/*
 * Loads three weights of one typeface under the names that the palettes use.
 */
import { useFonts } from 'expo-font';
import { fonts } from '#/ui/palettes';

/** Loads the app's typefaces. Tells whether texts can be drawn. */
export function useFaces(): boolean {
  const [hasFaces, error] = useFonts({
    [fonts.PoppinsRegular]: require('@expo-google-fonts/poppins/400Regular/Poppins_400Regular.ttf'),
    [fonts.PoppinsMedium]: require('@expo-google-fonts/poppins/500Medium/Poppins_500Medium.ttf'),
    [fonts.PoppinsSemiBold]: require('@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf'),
  });
  // A failed load counts as ready too; otherwise the caller would wait forever for typefaces that
  // don't come.
  return hasFaces || error !== null;
}
