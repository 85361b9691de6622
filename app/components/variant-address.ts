/** The media server keeps two copies of every uploaded picture: a thumbnail, and one of the size of a screen. */
export type PictureVariant = 'thumb' | 'resize';

export function variantAddress(address: string, variant: PictureVariant) {
  const [name] = address.slice(address.lastIndexOf('/') + 1).split(/[#?]/);
  const [first, ending] = name.split('.');
  // An address without an extension has no copies.
  return ending === undefined ? address : address.replace(name, () => `${first}_${variant}.${ending}`);
}
