import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EmbeddedPageProps } from './embedded-page-props';

/** Lets a page that the app writes post messages as it does on a phone. */
const bridge = `<script>window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, '*') }</script>`;

export function EmbeddedPage({ address, html, title, onMessage, onVisit, style }: EmbeddedPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useEffectEvent((text: string) => onMessage?.(text));
  useEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow && typeof data === 'string') receive(data);
    };
    addEventListener('message', listen);
    return () => removeEventListener('message', listen);
  }, []);
  const tellVisit = () => {
    const page = frame.current?.contentDocument;
    onVisit?.({ url: page?.URL ?? '', title: page?.title ?? '', loading: false });
  };
  const content = html === undefined ? { src: address } : { srcDoc: html.replace('<head>', `$&${bridge}`) };
  return (
    <View style={[styles.box, style]}>
      <iframe ref={frame} title={title} style={{ flex: 1, border: 0 }} onLoad={tellVisit} {...content} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { flex: 1 } });
