import type { MediaFile } from '#/platform/media-file';

/** Ids are carried and compared, never taken apart. */
export type Id = string;
/** An ISO 8601 date-time. */
export type DateText = string;
export type Language = 'en' | 'ar';

/** A text in both languages. Records that a service made long ago can lack one or both. */
export type Localised = Partial<Record<Language, string>>;

/** A text that a user wrote, sent under one language; the other is null. */
export type WrittenText = Record<Language, string | null>;

export interface Named {
  id: Id;
  name: string;
}
export interface LocalisedName extends Named {
  nameI18n?: Localised;
}

/** A photo or video chosen on the device. */
export interface PickedMedia extends MediaFile {
  /** The still picture of a video. */
  thumbnail?: string;
}
