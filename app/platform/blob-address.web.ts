/**
 * An address of a file that this page holds. It ends as a phone's path does, in "/", a name that nothing else has and
 * the extension, since uploads name the stored file after it. The part behind the "#" changes nothing for the browser.
 */
export function blobAddress(blob: Blob, extension: string) {
  const address = URL.createObjectURL(blob);
  return `${address}#/${address.slice(address.lastIndexOf('/') + 1)}.${extension}`;
}
