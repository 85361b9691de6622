/**
 * Stands in for the script of the captcha's provider, with the part of its interface that pages call: explicit
 * rendering of a checkbox. Ticking it gives a token that the local marketplace accepts once.
 */
(() => {
  const script = new URL(document.currentScript.src);
  const widgets = [];

  function render(container, options = {}) {
    const box = typeof container === 'string' ? document.getElementById(container) : container;
    const widget = { response: '', options };
    const label = document.createElement('label');
    label.style.cssText =
      'display:flex;align-items:center;gap:12px;width:302px;height:76px;box-sizing:border-box;padding:0 14px;' +
      'border:1px solid #d3d3d3;border-radius:4px;background:#f9f9f9;font:14px system-ui,sans-serif;color:#222';
    const tick = document.createElement('input');
    tick.type = 'checkbox';
    tick.style.cssText = 'width:26px;height:26px;margin:0';
    label.append(tick, "I'm not a robot");
    box.append(label);

    tick.addEventListener('change', async () => {
      tick.disabled = true;
      try {
        const answer = await fetch(new URL('token', script), { method: 'POST' });
        widget.response = (await answer.json()).token;
      } catch {
        widget.reset();
        options['error-callback']?.();
        return;
      }
      options.callback?.(widget.response);
    });
    widget.reset = () => {
      widget.response = '';
      tick.checked = false;
      tick.disabled = false;
    };
    return widgets.push(widget) - 1;
  }

  window.grecaptcha = {
    render,
    ready: (callback) => callback(),
    reset: (id = 0) => widgets[id]?.reset(),
    getResponse: (id = 0) => widgets[id]?.response ?? '',
  };
  window[script.searchParams.get('onload')]?.();
})();
