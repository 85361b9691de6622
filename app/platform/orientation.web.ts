/** A page can only turn the screen while it fills it. Browsers on a desk never turn, and some refuse either. */
export const lockOrientation = (orientation: 'portrait' | 'landscape') => {
  const change = async () => {
    if (orientation === 'portrait') {
      if (document.fullscreenElement) await document.exitFullscreen();
      return;
    }
    await document.documentElement.requestFullscreen();
    await (screen.orientation as unknown as { lock: (to: string) => Promise<void> }).lock('landscape');
  };
  change().catch(() => undefined);
};
