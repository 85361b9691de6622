import type { ComponentProps } from 'react';
import { Platform, Text } from 'react-native';
import { render } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { i18n } from '#/i18n/i18n';
import { LanguageProvider } from '#/i18n/use-translation';
import { moderateScale } from '#/theme/scale';
import { T } from './text';

const draw = (props: ComponentProps<typeof T>) =>
  render(<T {...props} />, { wrapper: LanguageProvider }).container.firstElementChild as HTMLElement;

describe('T', () => {
  beforeEach(() => i18n.changeLanguage('en'));

  it.each<[string, ComponentProps<typeof T>, string]>([
    ['the text of a key', { title: 'submit' }, i18n.t('submit')],
    ['a key with its values', { title: 'money_dynamic', value: 12.5, value2: 'KWD' }, '12.5 KWD'],
    ['a text that is no key', { title: 'Sent at 10:30. Thanks' }, 'Sent at 10:30. Thanks'],
    ['what a user wrote, though it is a key', { title: 'dynamic', isPlain: true }, 'dynamic'],
    ['a plain text before an element', { title: 'a', isDate: true, reactComponent: <Text>b</Text> }, 'a'],
    ['an element before a looked-up text', { title: 'submit', reactComponent: <Text>12</Text> }, '12'],
    ['a number', { title: 0 }, '0'],
    ['nothing without a title', {}, ''],
  ])('shows %s', (_, props, text) => expect(draw(props).textContent).toBe(text));

  it('follows the language', async () => {
    await i18n.changeLanguage('ar');
    expect(draw({ title: 'money_dynamic', value: 12.5, value2: 'KWD' }).textContent).toBe('KWD 12.5');
  });

  it('lays textStyle over its own style, and leaves that out for a style of the caller', () => {
    const fontSize = (props: ComponentProps<typeof T>) =>
      getComputedStyle(draw({ title: 'a', ...props })).fontSize;
    expect(fontSize({ size: 20 })).toBe(`${moderateScale(20)}px`);
    expect(fontSize({ size: 20, textStyle: { fontSize: 9 } })).toBe('9px');
    const bare = getComputedStyle(draw({ title: 'a', color: 'red', size: 20, style: { fontSize: 9 } }));
    expect([bare.fontSize, bare.color]).toEqual(['9px', 'rgb(0, 0, 0)']);
  });

  it.each([
    [{}, 0],
    [{ marginVertical: 6, paddingBottom: 1 }, 7],
    [{ padding: 20 }, 20],
  ])('has room for what hangs below its line, and moves nothing for it (%o)', (textStyle, distance) => {
    const { paddingBottom, marginBottom } = getComputedStyle(draw({ title: 'a', size: 20, textStyle }));
    expect(parseFloat(paddingBottom)).toBeGreaterThan(1);
    expect(parseFloat(paddingBottom) + (parseFloat(marginBottom) || 0)).toBeCloseTo(distance);
  });

  it('has room for marks above its line, and only for them', () => {
    const { paddingTop, marginTop } = getComputedStyle(draw({ title: 'شكراً', isPlain: true, size: 20 }));
    expect(parseFloat(paddingTop)).toBeGreaterThan(1);
    expect(parseFloat(paddingTop) + parseFloat(marginTop)).toBeCloseTo(0);
    expect(getComputedStyle(draw({ title: 'شكرا', isPlain: true })).paddingTop).toBe('0px');
  });

  describe('on an iPhone', () => {
    const { OS } = Platform;
    beforeEach(() => void Object.assign(Platform, { OS: 'ios' }));
    afterEach(() => void Object.assign(Platform, { OS }));

    it.each([
      ["pay with PayPal, it's safe", "Pay With PayPal, It's Safe"],
      ['second-hand TVs (used)', 'Second-Hand TVs (Used)'],
      ['été 3d', 'Été 3d'],
    ])('makes only the first letters of "%s" large', (title, shown) => {
      const text = draw({ title, isPlain: true, textStyle: { textTransform: 'capitalize' } });
      expect([text.textContent, getComputedStyle(text).textTransform]).toEqual([shown, 'none']);
      expect(draw({ title, isPlain: true }).textContent).toBe(title);
    });
  });
});
