import { Asset } from 'expo-asset';

/**
 * Lets icons show at once, and the browser load their fonts by itself. Left to the icons, each font would first be
 * tried out on hidden texts. They take for loaded what stands in this element.
 */
export function declareIconFonts(fonts: Record<string, string | number>) {
  const style = document.createElement('style');
  style.id = 'expo-generated-fonts';
  style.textContent = Object.entries(fonts)
    .map(([family, file]) => {
      const address = JSON.stringify(Asset.fromModule(file).uri);
      return `@font-face{font-family:${JSON.stringify(family)};src:url(${address});font-display:block}`;
    })
    .join('');
  document.head.append(style);
}
