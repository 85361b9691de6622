/** What each key presses. The enter key reaches everything but links, and the space bar nothing but buttons. */
const pressedBy: Partial<Record<string, string>> = {
  Enter: '[role=link]',
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=combobox], [role=menuitem]',
};

function press(event: KeyboardEvent) {
  const { key, target, repeat } = event;
  const controls = pressedBy[key];
  // Elements that a browser knows as controls answer to their keys by themselves.
  if (!controls || !(target instanceof HTMLElement) || !target.matches(`div:is(${controls})`)) return;
  // The space bar would scroll the page.
  event.preventDefault();
  event.stopPropagation();
  if (!repeat) target.click();
}

/**
 * Lets the keyboard press whatever has the focus, as it does on every other page: react-native-web draws links, boxes
 * and tabs as plain elements, and leaves out some of their keys. Hands back what ends it.
 */
export function listenToKeys() {
  document.addEventListener('keydown', press, true);
  return () => document.removeEventListener('keydown', press, true);
}
