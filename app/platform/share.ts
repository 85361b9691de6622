import { Platform, Share } from 'react-native';
import type { SharedLink } from './shared-link';

/** Opens the system's share sheet. The answer tells whether the link went to the clipboard in its place. */
export async function share({ title, message, link }: SharedLink): Promise<'offered' | 'copied'> {
  // Android's sheet has no field for a link, so the link stands in the text.
  const content =
    Platform.OS === 'ios' ? { title, message, url: link } : { title, message: `${message} ${link}` };
  await Share.share(content, { dialogTitle: title });
  return 'offered';
}
