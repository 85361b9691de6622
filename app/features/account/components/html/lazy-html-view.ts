import { lazy } from 'react';

/** Reading HTML takes a large script, which no other screen needs. */
export const HtmlView = lazy(() => import('./html-view'));
