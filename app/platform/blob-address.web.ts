/**
 * An address for a file that the page holds in memory. Uploads name the stored file after the end of its address, so
 * this one ends like a path on a phone: "/", a unique name and the extension. The browser ignores what stands behind
 * the "#".
 */
export function blobAddress(blob: Blob, extension: string) {
  const address = URL.createObjectURL(blob);
  return `${address}#/${address.slice(address.lastIndexOf('/') + 1)}.${extension}`;
}
