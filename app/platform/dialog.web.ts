interface DialogOptions {
  /** Names the dialog for screen readers. */
  label: string;
  style: Partial<CSSStyleDeclaration>;
  /** Escape and the back gesture close it. */
  cancelable: boolean;
  /** Called once, however it was closed. */
  onClose: () => void;
}

/** A window above everything on the page: what lies under it, the app's own sheets too, can't be reached meanwhile. */
export function openDialog({ label, style, cancelable, onClose }: DialogOptions) {
  const dialog = document.createElement('dialog');
  dialog.ariaLabel = label;
  Object.assign(
    dialog.style,
    { border: 'none', outline: 'none', font: '16px Rubik-Regular, sans-serif' },
    style,
  );

  // The app's sheets close when the Escape key is let go. So does this window, which lies above them, and it keeps the
  // key from them.
  dialog.addEventListener('keydown', (event) => {
    if (event.key === 'Escape') event.preventDefault();
  });
  dialog.addEventListener('keyup', (event) => {
    event.stopPropagation();
    if (event.key === 'Escape' && cancelable) dialog.close();
  });
  dialog.addEventListener('cancel', (event) => {
    if (!cancelable) event.preventDefault();
  });
  dialog.addEventListener('close', () => {
    dialog.remove();
    onClose();
  });
  document.body.append(dialog);
  dialog.showModal();
  return dialog;
}
