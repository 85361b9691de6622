import { useFonts as useExpoFonts } from 'expo-font';

/**
 * Whether texts can be drawn, in the given fonts by the names of their families. Phones measure a text once: drawn before
 * its font is there, it would keep the system's letters.
 */
export function useFonts(fonts: Record<string, number>) {
  const [loaded, error] = useExpoFonts(fonts);
  return loaded || error !== null;
}
