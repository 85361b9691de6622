import { useState } from 'react';
import type { PickedMedia } from '#/core/records';
import { useImagePicker, usePermissions } from '#/device/hooks';
import type { MediaEntry } from '#/device/picked-media';

/** The sheet that asks where a photo comes from, and what has been picked through it. */
export function useMediaSheet<Entry extends MediaEntry = PickedMedia>(initial: Entry[]) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const picker = useImagePicker(initial, close);
  const { checkForMediaPermission } = usePermissions();
  return {
    picker,
    isOpen,
    open: () => setIsOpen(true),
    close,
    /** Opens the camera once the phone lets the app. A cancelled pick leaves the sheet open for another way. */
    withCamera: (pick: () => Promise<void>) => () =>
      void checkForMediaPermission(true).then((isAllowed) => (isAllowed ? pick() : close())),
  };
}
