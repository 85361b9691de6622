/** The discount in whole per cent, rounded up; not finite without both prices. */
export function percentFunc(price?: number | null, discountedPrice?: number | null) {
  const full = price ?? NaN;
  // Keep the order of these steps: by its rounding error, 100 and 93 give 8.
  return Math.ceil(((full - (discountedPrice ?? NaN)) / full) * 100);
}

/** Arabic and Persian digits lie in blocks of ten whose last hexadecimal digit is their value. */
const foreignDigits = /[\u0660-\u0669\u06F0-\u06F9]/g;
const invisibleMarks = /\p{Cf}/gu;
/**
 * What was typed or pasted, with the digits 0 to 9. What is copied out of Arabic text or an iPhone's contacts comes with
 * invisible marks of its direction, and loses them.
 */
export const asciiDigits = (text: string) =>
  text.replace(invisibleMarks, '').replace(foreignDigits, (digit) => String(digit.charCodeAt(0) & 0xf));

/** A typed number with ASCII digits and a full stop as its decimal sign; nothing for an empty text. */
export const ConvertNumbers = (typedText?: string | null) =>
  typedText
    ? asciiDigits(typedText.replace(',', '.').replace('\u060C', '.').replace('\u066B', '.'))
    : undefined;

const twoDigits = (count: number) => String(count).padStart(2, '0');

/** The countdown "mm:ss". */
export const convertSectoTime = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60) % 60)}:${twoDigits(seconds % 60)}`;

/** The countdown "1D 2H 3M". */
export const computeOfferExpiryTime = (seconds: number) =>
  `${Math.floor(seconds / 86400)}D ${Math.floor((seconds % 86400) / 3600)}H ${Math.floor((seconds % 3600) / 60)}M`;
