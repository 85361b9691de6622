import { AccessibilityInfo } from 'react-native';
import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { SuccessModal } from './success-modal';

// @ts-expect-error -- only the ending names the phone's module here, where the browser's comes first
vi.mock('#/platform/use-told', () => import('#/platform/use-told.ts'));

it('says how a submission has ended, though the page closes at once, and nothing of what comes next', () => {
  vi.useFakeTimers();
  const announce = vi.fn();
  Object.assign(AccessibilityInfo, { announceForAccessibilityWithOptions: announce });
  const { rerender, unmount } = render(<SuccessModal visible loading title="Saving" />);
  rerender(<SuccessModal visible title="Saved as a draft" />);
  rerender(<SuccessModal visible={false} title="Your item is for sale" />);
  unmount();
  act(() => vi.advanceTimersByTime(1000));
  expect(announce.mock.calls).toEqual([['Saved as a draft', { queue: true }]]);
});
