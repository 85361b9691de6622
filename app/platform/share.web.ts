import type { SharedLink } from './shared-link';

export async function share({ title, message, link }: SharedLink): Promise<'offered' | 'copied'> {
  if ('share' in navigator) {
    try {
      await navigator.share({ title, text: message, url: link });
    } catch (error) {
      // An "AbortError" means that the user has closed the sheet.
      if ((error as Error).name !== 'AbortError') throw error;
    }
    return 'offered';
  }
  await (navigator as Navigator).clipboard.writeText(link);
  return 'copied';
}
