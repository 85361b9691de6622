import { useState } from 'react';
import { asciiDigits } from '#/core/base/converters';
import { isOpenPrefix, localMobileNumber } from '#/core/base/mobile-number';

interface TypedText {
  value: string;
  onChangeText: (typed: string) => void;
  maxLength?: number;
}

/**
 * A number typed on an Arabic keyboard must pass for one, and a keyboard's suggestion ends in a blank. Neither such
 * digits nor blanks are part of a number or an e-mail address.
 */
const plainName = (typed: string) => asciiDigits(typed).replace(/\s/g, '');

/** What a form field shows, and how what is typed into it is stored: numbers reach the form clean. */
export function useTypedText(fieldName: string, { value, onChangeText, maxLength }: TypedText): TypedText {
  /** An international prefix that is being typed; the form gets no part of it. */
  const [prefix, setPrefix] = useState('');

  if (fieldName === 'mobileNumber') {
    return {
      value: (prefix || value).replace(/[^0-9]/g, ''),
      // The limit counts the clean digits. As the field's own it would cut off the end of a pasted number.
      onChangeText: (text) => {
        // The plus sign isn't shown, so the field's next text comes without it.
        const typed = text && prefix.startsWith('+') && !text.startsWith('+') ? `+${text}` : text;
        setPrefix(isOpenPrefix(typed) ? asciiDigits(typed) : '');
        onChangeText(localMobileNumber(typed).slice(0, maxLength));
      },
    };
  }
  const clean = fieldName === 'loginField' || fieldName === 'email' ? plainName : String;
  return { value, onChangeText: (typed) => onChangeText(clean(typed)), maxLength };
}
