import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { ReviewCard } from './review-card';

it.each([
  [4, '4 | Noura'],
  [null, 'Noura'],
])('shows a review with the rating %s', (rating, text) => {
  const { container } = render(<ReviewCard review={{ rating, user: { displayName: 'Noura' } }} />);
  expect(container.textContent).toContain(text);
  expect(container.textContent).not.toContain('null');
});
