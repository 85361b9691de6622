/** Beside every uploaded picture the media server keeps a thumbnail and a copy of the size of a screen. */
export type PictureVariant = 'thumb' | 'resize';

export function variantAddress(address: string, variant: PictureVariant) {
  const [name] = address.slice(address.lastIndexOf('/') + 1).split(/[#?]/);
  const [first, ending] = name.split('.');
  // Without an ending there is no such copy to name.
  return ending === undefined ? address : address.replace(name, () => `${first}_${variant}.${ending}`);
}
