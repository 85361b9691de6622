import { useState } from 'react';
import { asciiDigits } from '#/core/base/converters';
import { isOpenPrefix, localMobileNumber } from '#/core/base/mobile-number';

interface TypedText {
  value: string;
  onChangeText: (typed: string) => void;
  maxLength?: number;
}

/**
 * The text without blanks, with Arabic digits as 0 to 9. Arabic keyboards type those digits, and a keyboard's
 * suggestion ends in a blank; neither belongs into a number or an e-mail address.
 */
const plainName = (typed: string) => asciiDigits(typed).replace(/\s/g, '');

/** Banks write an IBAN in groups. */
const plainIban = (typed: string) => plainName(typed).replaceAll('-', '');

const cleaners: Partial<Record<string, (typed: string) => string>> = {
  loginField: plainName,
  email: plainName,
  accountNumber: asciiDigits,
  branch: asciiDigits,
  ifscCode: asciiDigits,
};

/**
 * What a form field shows, and what it passes to the form. Numbers reach the form clean, and the limit counts what is left
 * of them: set on the field itself, it would cut off the end of a pasted one.
 */
export function useTypedText(fieldName: string, { value, onChangeText, maxLength }: TypedText): TypedText {
  /** The international prefix that the user is typing. The form gets no part of it. */
  const [prefix, setPrefix] = useState('');

  if (fieldName === 'mobileNumber') {
    return {
      value: (prefix || value).replace(/[^0-9]/g, ''),
      onChangeText: (text) => {
        // The field doesn't show the plus sign, so its next text comes without one.
        const typed = text && prefix.startsWith('+') && !text.startsWith('+') ? `+${text}` : text;
        setPrefix(isOpenPrefix(typed) ? asciiDigits(typed) : '');
        onChangeText(localMobileNumber(typed).slice(0, maxLength));
      },
    };
  }
  if (fieldName === 'ibanNumber') {
    return { value, onChangeText: (typed) => onChangeText(plainIban(typed).slice(0, maxLength)) };
  }
  const clean = cleaners[fieldName] ?? String;
  return { value, onChangeText: (typed) => onChangeText(clean(typed)), maxLength };
}
