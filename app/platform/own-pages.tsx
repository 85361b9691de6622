import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { WebView } from 'react-native-webview';
import { keyValueStorage } from './storage';

const lastReader = 'webPagesOf';

interface OwnPagesProps {
  /** The user's id; none for a guest. Another one needs another `key`. */
  reader?: string;
  children: ReactNode;
}

/**
 * Stands around web pages that remember on the phone who has talked there. They show once all web pages have forgotten the
 * user who was logged in before. What a guest has begun goes on after the login, and whatever a user has after a restart.
 */
export function OwnPages({ reader = '', children }: OwnPagesProps) {
  const view = useRef<WebView<object>>(null);
  const [isOwn, setIsOwn] = useState<boolean>();
  const show = () => {
    setIsOwn(true);
    keyValueStorage.write(lastReader, reader).catch(() => undefined);
  };
  const open = useEffectEvent((last: string | null) => {
    if (last && last !== reader) setIsOwn(false);
    else show();
  });
  useEffect(() => {
    keyValueStorage.read(lastReader).then(open, () => open(null));
  }, []);
  if (isOwn) return children;
  // Only a web view can make the phone forget, and only one that has opened something.
  const forget = () => {
    view.current?.clearCache(true);
    show();
  };
  return isOwn === false && <WebView ref={view} source={{ html: '<p>' }} onLoadEnd={forget} />;
}
