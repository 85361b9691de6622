const fileName = (address: string) => address.slice(address.lastIndexOf('/') + 1);

/** The name of a stored photo ends with its number, which keeps the photos of an item in their order. */
export function photoName(uri: string, number: number) {
  const [stem, extension] = fileName(uri).split('.');
  return [`${stem}_${number}`, extension].filter(Boolean).join('.');
}

export const videoName = fileName;

/** The marketplace looks for the still picture of a video under the number 0. */
export const thumbnailName = (uri: string) => `${fileName(uri).split('.')[0]}_0.jpeg`;

/** The highest number among stored photos: the next new photo of a listing gets the one after it. */
export const highestPhotoNumber = (addresses: readonly string[]) =>
  Math.max(
    0,
    ...addresses.map((address) => Number(/_(\d+)[^_.]*\.[^_]*$/.exec(fileName(address))?.[1] ?? 0)),
  );
