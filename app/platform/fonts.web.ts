import { useEffect } from 'react';
import { Asset } from 'expo-asset';

/** A plain face of the device: Android's, Apple's, Windows' or Linux's. */
const deviceFace = 'local("Roboto"), local("Helvetica Neue"), local("Arial"), local("Liberation Sans")';

/** Browsers load a font when a text first needs it. Until it is there, the text shows in the device's own face. */
export function useFonts(fonts: Record<string, number>) {
  useEffect(() => {
    for (const [family, file] of Object.entries(fonts)) {
      const address = `url(${JSON.stringify(Asset.fromModule(file).uri)})`;
      document.fonts.add(new FontFace(family, deviceFace));
      // Of two faces of one family, browsers take the one that was added last, as soon as it has loaded.
      document.fonts.add(new FontFace(family, address, { display: 'swap' }));
    }
  }, [fonts]);
  return true;
}
