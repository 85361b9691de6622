/** What a rule needs of a pattern: less than a regular expression, so that one can be guarded. */
export interface Matcher {
  test(text: string): boolean;
}

const phoneShape =
  /^((\\+[1-9]{1,4}[ \\-]*)|(\\([0-9]{2,3}\\)[ \\-]*)|([0-9]{2,4})[ \\-]*)*?[0-9]{3,4}?[ \\-]*[0-9]{3,4}?$/;
/** Digits can be grouped in so many ways that the shape takes seconds to refuse 50 of them and a letter. */
const longestPhone = 32;

/**
 * A mobile number in local form. An international prefix must fail: whoever finds a number here puts the dial code
 * in front.
 */
export const phoneRegExp: Matcher = {
  test: (text) => text.length <= longestPhone && phoneShape.test(text),
};

/** A number as people write it, with prefix, brackets and separators. */
export const numberRegExp = /^\+*\(?[0-9]{1,4}\)?[-\s./0-9]*$/;

export const passwordRegExpYup = /^(?=[^a-z]*[a-z])(?=[^A-Z]*[A-Z])(?=[^0-9]*[0-9])[^]{8,}$/;
export const upperCaseRGX = /[A-Z]/;
export const lowerCaseRGX = /[a-z]/;
export const oneNumberRGX = /[0-9]/;
export const specialCaseRGX = /[-+_!@#$%^&*.,? ]/;

export const arabicTextRegExp = /^[\u0621-\u064A\u0660-\u0669 ]+$/;
export const englishTextRegExp = /^[A-Za-z]+$/;
export const spaceCharacterRegExp = /^\S*$/;
/** At least 5 characters, one of them neither a letter nor a digit. */
export const usernameRegex = /^(?=[A-Za-z0-9]*[^A-Za-z0-9])[^]{5,}$/;

/** Finds what looks like a phone number in a message. */
export const chatPhoneRgx =
  /[0-9]{3}[-.\s]?[0-9]{3}[-.\s]?[0-9]{4}|\([0-9]{3}\)\s*[0-9]{3}[-.\s]?[0-9]{4}|[0-9]{3}[-.\s]?[0-9]{4}/;
/** Finds every decimal number, for `match` and `replace` only: being global, its `test` remembers where it stopped. */
export const numberVersionRgx = /-?[0-9]*\.?[0-9]+/g;
