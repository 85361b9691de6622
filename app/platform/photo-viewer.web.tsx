import { useEffect, useRef, type CSSProperties, type MouseEvent } from 'react';
import { StyleSheet } from 'react-native';
import { Pager } from './pager';
import type { PhotoViewerProps } from './photo-viewer-props';
import { Picture } from './picture';
import { startZoom, type Zoom } from './zoom.web';

export const PhotoViewer = ({ photos, initialPage, onPageSelected }: PhotoViewerProps) => (
  <Pager initialPage={initialPage} style={styles.fill} onPageSelected={onPageSelected}>
    {photos.map((photo, index) => (
      <Photo key={index} photo={photo} />
    ))}
  </Pager>
);

function Photo({ photo }: { photo: string }) {
  const frame = useRef<HTMLDivElement>(null);
  const zoom = useRef<Zoom>(undefined);
  useEffect(() => {
    zoom.current = startZoom(frame.current!, { stays: true });
    return zoom.current.stop;
  }, []);
  const toggle = (event: MouseEvent) => {
    // The browser counts clicks that follow each other quickly on one spot.
    if (event.detail === 2) zoom.current?.toggle(event);
  };
  return (
    <div ref={frame} style={frameStyle} onClick={toggle}>
      <div style={pictureStyle}>
        <Picture source={photo} resizeMode="contain" style={styles.fill} />
      </div>
    </div>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
const frameStyle: CSSProperties = {
  display: 'flex',
  flex: 1,
  minHeight: 0,
  overflow: 'hidden',
  touchAction: 'pan-x pan-y',
};
const pictureStyle: CSSProperties = { display: 'flex', flex: 1, minWidth: 0 };
