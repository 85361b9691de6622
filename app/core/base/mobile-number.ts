import { asciiDigits } from './converters';

/** Dial codes have one to three digits, and none begins another. */
const prefix = /^(?:\+|00)(?:[17]|2[07]|3[0-469]|4[013-9]|5[1-8]|6[0-6]|8[1246]|9[0-58]|\d{3})/;
const openPrefix = /^(?:\+|00)\d*$/;
const dialled = (typed: string) => asciiDigits(typed).replace(/[^+\d]/g, '');

/** Whether the text begins an international number whose dial code isn't complete yet. */
export const isOpenPrefix = (typed: string) => {
  const number = dialled(typed);
  return openPrefix.test(number) && !prefix.test(number);
};

/** A mobile number without its dial code, however it was typed, pasted or filled in. The servers add the dial code. */
export const localMobileNumber = (typed: string) =>
  isOpenPrefix(typed) ? '' : dialled(typed).replace(prefix, '').replaceAll('+', '');
