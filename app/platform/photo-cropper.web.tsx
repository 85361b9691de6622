import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { ReactCrop, type PercentCrop } from 'react-image-crop';
import 'react-image-crop/dist/ReactCrop.css';
import { openDialog } from './dialog.web';
import type { Area } from './draw-photo.web';
import type { CropperLook, PickerOptions } from './picker-options';

/**
 * The frame as it first stands: as large as its shape allows, in the middle of the photo. Without a fixed shape it
 * holds the whole photo.
 */
function firstFrame({ naturalWidth, naturalHeight }: HTMLImageElement, aspect?: number): PercentCrop {
  const shape = aspect ? (aspect * naturalHeight) / naturalWidth : 1;
  const width = 100 * Math.min(shape, 1);
  const height = 100 / Math.max(shape, 1);
  return { unit: '%', x: (100 - width) / 2, y: (100 - height) / 2, width, height };
}

interface CropperProps {
  photo: HTMLImageElement;
  options: PickerOptions;
  look: CropperLook;
  onCancel: () => void;
  onSave: (frame: PercentCrop) => void;
}

function Cropper({ photo, options, look, onCancel, onSave }: CropperProps) {
  const { width, height, freeStyleCropEnabled } = options;
  const aspect = width && height && !freeStyleCropEnabled ? width / height : undefined;
  const [frame, setFrame] = useState(() => firstFrame(photo, aspect));
  return (
    <>
      <h2 style={styles.title}>{look.title}</h2>
      <div dir="ltr" style={styles.stage}>
        <ReactCrop
          crop={frame}
          onChange={(_, percent) => setFrame(percent)}
          aspect={aspect}
          keepSelection
          ruleOfThirds
          minWidth={40}
          minHeight={40}
          ariaLabels={{
            cropArea: look.frame,
            nwDragHandle: look.handle,
            nDragHandle: look.handle,
            neDragHandle: look.handle,
            eDragHandle: look.handle,
            seDragHandle: look.handle,
            sDragHandle: look.handle,
            swDragHandle: look.handle,
            wDragHandle: look.handle,
          }}
        >
          <img src={photo.src} alt="" draggable={false} style={styles.photo} />
        </ReactCrop>
      </div>
      <div style={styles.bar}>
        <button style={styles.button} onClick={onCancel}>
          {look.cancel}
        </button>
        <button style={{ ...styles.button, backgroundColor: look.colour }} onClick={() => onSave(frame)}>
          {look.save}
        </button>
      </div>
    </>
  );
}

/** Lets the user choose a part of a photo, in the photo's own pixels. */
export function cropPhoto(photo: HTMLImageElement, options: PickerOptions) {
  const { cropper: look } = options;
  if (!look) throw new Error('The cropper has no texts');
  return new Promise<Area>((resolve, reject) => {
    const dialog = openDialog({
      label: look.title,
      cancelable: true,
      style: styles.window as Partial<CSSStyleDeclaration>,
      onClose: () => {
        root.unmount();
        // Does nothing when a frame was saved before.
        reject(new Error('User cancelled image cropping'));
      },
    });
    const root = createRoot(dialog);
    const save = ({ x, y, width, height }: PercentCrop) => {
      const [across, down] = [photo.naturalWidth / 100, photo.naturalHeight / 100];
      resolve({ x: x * across, y: y * down, width: width * across, height: height * down });
      dialog.close();
    };
    root.render(
      <Cropper photo={photo} options={options} look={look} onCancel={() => dialog.close()} onSave={save} />,
    );
  });
}

const styles = {
  window: {
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    width: '100%',
    height: '100%',
    maxWidth: 'none',
    maxHeight: 'none',
    padding: '16px',
    color: 'white',
    backgroundColor: '#111',
  },
  title: { margin: 0, font: 'inherit', fontSize: 18, textAlign: 'center' },
  stage: { flex: 1, display: 'flex', alignItems: 'center', justifyContent: 'center' },
  // The cropped photo is a JPEG file, in which transparent parts are white.
  photo: {
    maxWidth: '100%',
    maxHeight: 'calc(100dvh - 170px)',
    backgroundColor: 'white',
    userSelect: 'none',
  },
  bar: { display: 'flex', gap: 12, width: '100%', maxWidth: 420, margin: '0 auto' },
  button: {
    flex: 1,
    height: 50,
    border: '1px solid rgba(255, 255, 255, 0.5)',
    borderRadius: 5,
    font: 'inherit',
    color: 'inherit',
    backgroundColor: 'transparent',
    cursor: 'pointer',
  },
} as const;
