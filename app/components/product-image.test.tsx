import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Images } from '#/theme/images';
import { ImageWithLoader } from './image-with-loader';
import { ProductImageOptimized } from './product-image-optimized';
import { variantAddress } from './variant-address';

const url = 'https://media.example/products/1673_2.jpeg?v=3';
const thumbnail = 'https://media.example/products/1673_2_thumb.jpeg?v=3';
const picture = () => document.querySelector('img')!;
const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

/** Lets these pictures fail, one after the other. */
function fail(...addresses: string[]) {
  for (const address of addresses) {
    expect(picture().src).toBe(address);
    fireEvent.error(picture());
  }
}

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each([
  [url, thumbnail],
  ['https://media.example/a.b.png#cover', 'https://media.example/a_thumb.b#cover'],
  ['https://media.example/$&.png', 'https://media.example/$&_thumb.png'],
  ['https://media.example/photo', 'https://media.example/photo'],
])('names the thumbnail of %s', (address, expected) =>
  expect(variantAddress(address, 'thumb')).toBe(expected),
);

describe('a product picture', () => {
  it('gives way to the uploaded one where the server has no such copy, and stays with it', () => {
    const view = render(<ProductImageOptimized url={url} isThumb isResize useFallback />);
    expect(picture().src).toBe(thumbnail);
    fireEvent.error(picture());
    expect(picture().src).toBe(url);
    view.rerender(<ProductImageOptimized url={`${url}&next`} isThumb useFallback />);
    expect(picture().src).toBe(`${url}&next`);
  });

  it.each([url, 'https://media.example/photo'])(
    'gives way to the placeholder where %s is gone, too',
    (gone) => {
      const view = render(<ProductImageOptimized url={gone} isThumb useFallback />);
      fireEvent.error(picture());
      if (picture().src === gone) fireEvent.error(picture());
      expect(picture().src).toContain(Images.PlaceHolder);
      view.rerender(<ProductImageOptimized url={`${url}&next`} isThumb useFallback />);
      expect(picture().src).toBe(`${url}&next`);
    },
  );

  it('is loaded anew once the connection is back', async () => {
    vi.useFakeTimers();
    const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
    render(<ProductImageOptimized url={url} isThumb useFallback />);
    fail(thumbnail, url);
    await wait(600_000);
    expect(picture().src).toContain(Images.PlaceHolder);
    online.mockReturnValue(true);
    fireEvent(window, new Event('online'));
    await wait(1000);
    expect(picture().src).toBe(thumbnail);
  });

  it('is tried again where the phone never noticed that nothing came through, and not for ever', async () => {
    vi.useFakeTimers();
    render(<ProductImageOptimized url={url} isThumb useFallback />);
    for (let tries = 0; tries < 3; tries += 1) {
      fail(thumbnail, url);
      expect(picture().src).toContain(Images.PlaceHolder);
      await wait(60_000);
    }
    fail(thumbnail, url);
    await wait(600_000);
    expect(picture().src).toContain(Images.PlaceHolder);
  });

  it('stays failed without a fallback', () => {
    render(<ProductImageOptimized url={url} isThumb />);
    fireEvent.error(picture());
    expect(picture().src).toBe(thumbnail);
  });
});

describe('a picture with a spinner', () => {
  it('shows the placeholder alone without an address', () => {
    render(<ImageWithLoader />);
    expect(picture().src).toContain(Images.PlaceHolder);
    expect(screen.queryByRole('progressbar')).toBeNull();
  });

  it.each(['load', 'error'] as const)('loses its spinner at the first %s', (outcome) => {
    render(<ImageWithLoader url={url} />);
    expect(screen.getByRole('progressbar')).toBeTruthy();
    fireEvent[outcome](picture());
    expect(screen.queryByRole('progressbar')).toBeNull();
  });
});
