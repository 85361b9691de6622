import { useState } from 'react';
import { asciiDigits } from '#/core/base/converters';
import { isOpenPrefix, localMobileNumber } from '#/core/base/mobile-number';

interface TypedText {
  value: string;
  onChangeText: (typed: string) => void;
  maxLength?: number;
}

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
  // A number typed on an Arabic keyboard must pass for one; an e-mail address has no such digits.
  const clean = fieldName === 'loginField' ? asciiDigits : String;
  return { value, onChangeText: (typed) => onChangeText(clean(typed)), maxLength };
}
