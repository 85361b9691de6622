import { useRef, useState } from 'react';
import { Modal } from '#/components/basic';
import { Config } from '#/core/base/config';
import { showFlashMessage } from '#/core/flash-messages';
import { EmbeddedPage } from '#/platform/embedded-page';
import { captchaPage, withoutToken } from './captcha-page';

interface CaptchaSheetProps {
  visible: boolean;
  /** Called to close: once the user has passed or given up. */
  visibleFun: () => void;
  /** Gets the token, which is good for one request. */
  onToken: (token: string) => void;
}

const closeAfter = 100;

/** Asks whether a human is there, before a request that sends a code to somebody. */
export function CaptchaSheet({ visible, visibleFun, onToken }: CaptchaSheetProps) {
  const [opening, setOpening] = useState(0);
  const [wasVisible, setWasVisible] = useState(false);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setOpening(opening + 1);
  }
  return (
    <Modal slides isVisible={visible} closing={visibleFun} swipeDirection={null} style={{ padding: 0 }}>
      <CaptchaPage key={opening} visibleFun={visibleFun} onToken={onToken} />
    </Modal>
  );
}

/** One opening of the sheet, which takes one answer. */
function CaptchaPage({ visibleFun, onToken }: Omit<CaptchaSheetProps, 'visible'>) {
  const isAnswered = useRef(false);
  const answer = (text: string) => {
    if (isAnswered.current || !text.trim()) return;
    isAnswered.current = true;
    if (!withoutToken.includes(text)) {
      onToken(text);
      setTimeout(visibleFun, closeAfter);
      return;
    }
    visibleFun();
    // The captcha's provider can't be reached. The form has no place for this message.
    if (text === 'error') showFlashMessage({ type: 'danger', message: 'error', ns: 'validation' });
  };
  return (
    <EmbeddedPage
      title="Captcha"
      address={Config.VARKOO_BASE_URL}
      html={captchaPage(Config.CAPTCHA_SCRIPT, Config.CAPTCHA_SITE_KEY)}
      onMessage={answer}
      onFail={() => answer('error')}
    />
  );
}
