import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { AccordionListItem } from './accordion-list-item';
import { VarkooAccordion } from './varkoo-accordion';

const openRows = () =>
  screen.getAllByRole('button').map((row) => row.getAttribute('aria-expanded') === 'true');
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

it('opens and closes a row, and tells its owner before it does', () => {
  const seen: boolean[] = [];
  render(<AccordionListItem title="Shoes" buttonPress={() => seen.push(...openRows())} />);
  press('Shoes');
  expect(openRows()).toEqual([true]);
  press('Shoes');
  expect(openRows()).toEqual([false]);
  expect(seen).toEqual([false, true]);
});

it('starts a row open where asked', () => {
  render(<AccordionListItem title="Shoes" stateToggler buttonPress={vi.fn()} />);
  expect(openRows()).toEqual([true]);
});

it('keeps one of two rows open, and reopens a closed one', () => {
  render(<VarkooAccordion />);
  const states = ['title', 'title 2', 'title', 'title', 'title'].map((name) => {
    press(name);
    return openRows();
  });
  expect(states).toEqual([
    [true, false],
    [false, true],
    [true, false],
    [false, false],
    [true, false],
  ]);
});
