import { createContext, use, useEffect, useState } from 'react';

/** What the user has answered in a sheet that is open, by name. */
export const SheetAnswers = createContext(new Map<string, unknown>());

/** The answers of a sheet, which closing it forgets. */
export function useSheetAnswers(isOpen: boolean) {
  const [answers] = useState(() => new Map<string, unknown>());
  useEffect(() => {
    if (!isOpen) answers.clear();
  }, [answers, isOpen]);
  return answers;
}

/**
 * `useState` for what the user types or chooses in a sheet. Another page can hide the sheet, and with it everything that
 * it draws; the answer is there again when the sheet comes back.
 */
export function useAnswer<Value>(name: string, first: Value) {
  const answers = use(SheetAnswers);
  const [answer, setAnswer] = useState(answers.has(name) ? (answers.get(name) as Value) : first);
  const change = (next: Value) => {
    answers.set(name, next);
    setAnswer(next);
  };
  return [answer, change] as const;
}
