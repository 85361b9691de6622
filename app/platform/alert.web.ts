import type { AlertButton } from 'react-native';
import { openDialog } from './dialog.web';

const colours = { default: '#4736BF', cancel: '#404042', destructive: '#d00000' };

function element<Tag extends 'h2' | 'p' | 'div' | 'button'>(
  tag: Tag,
  text: string,
  style: Partial<CSSStyleDeclaration>,
) {
  const made = document.createElement(tag);
  made.textContent = text;
  Object.assign(made.style, { font: 'inherit', margin: '0' }, style);
  return made;
}

/** A browser's own alert can't have buttons of ours, so this draws one. */
export function showAlert(
  title: string,
  message: string,
  buttons: AlertButton[],
  { cancelable = false }: { cancelable?: boolean } = {},
) {
  const dialog = openDialog({
    label: title,
    cancelable,
    onClose: () => undefined,
    style: {
      width: '270px',
      padding: '20px 20px 8px',
      borderRadius: '14px',
      color: '#404042',
      boxShadow: '0 0 0 100vmax rgba(0, 0, 0, 0.5)',
    },
  });
  dialog.role = 'alertdialog';
  const row = element('div', '', {
    display: 'flex',
    flexWrap: 'wrap',
    justifyContent: 'end',
    gap: '8px',
    marginTop: '12px',
  });
  for (const { text = 'OK', style = 'default', onPress } of buttons) {
    const button = element('button', text, {
      color: colours[style],
      padding: '12px 8px',
      border: 'none',
      background: 'none',
      cursor: 'pointer',
    });
    button.onclick = () => {
      dialog.close();
      onPress?.();
    };
    row.append(button);
  }
  dialog.append(
    element('h2', title, { fontSize: '18px', fontFamily: 'Rubik-Bold, sans-serif', marginBottom: '8px' }),
    element('p', message, { lineHeight: '1.4' }),
    row,
  );
}
