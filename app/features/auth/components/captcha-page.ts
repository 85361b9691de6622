/** What the captcha's page posts when it has no token to give. */
export const withoutToken = ['cancel', 'expired', 'error'];

/** JSON inside a script element: no value can end the script. */
const literal = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');

/**
 * The page with the provider's checkbox. It posts one text: the token, or why there is none. The provider's script
 * comes from an address of the build's settings.
 */
export const captchaPage = (script: string, siteKey: string) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Captcha</title>
<style>
  html, body { height: 100%; margin: 0 }
  body { display: flex; flex-direction: column; align-items: center; justify-content: center; gap: 24px;
    font: 16px system-ui, sans-serif; color: #404042; background: #fff; -webkit-text-size-adjust: 100% }
  #captcha { min-width: 304px; min-height: 78px }
  #captcha:empty::after { content: ''; display: block; width: 28px; height: 28px; margin: 22px auto;
    border: 3px solid #dcdcdc; border-top-color: #4736BF; border-radius: 50%; animation: turn .8s linear infinite }
  @keyframes turn { to { transform: rotate(360deg) } }
  button { min-width: 304px; height: 50px; font: inherit; color: #4736BF; background: none;
    border: 1px solid #4736BF; border-radius: 5px }
</style>
</head>
<body>
<div id="captcha"></div>
<button id="cancel" type="button">Cancel</button>
<script>
  const post = (text) => window.ReactNativeWebView.postMessage(text);
  document.getElementById('cancel').onclick = () => post('cancel');
  window.showCaptcha = () =>
    grecaptcha.render('captcha', {
      sitekey: ${literal(siteKey)},
      callback: post,
      'expired-callback': () => post('expired'),
      'error-callback': () => post('error'),
    });
  const address = new URL(${literal(script)});
  address.searchParams.set('onload', 'showCaptcha');
  address.searchParams.set('render', 'explicit');
  const provider = document.createElement('script');
  provider.src = address;
  provider.onerror = () => post('error');
  document.head.append(provider);
</script>
</body>
</html>`;
