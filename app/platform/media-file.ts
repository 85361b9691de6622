/** A file on this device that goes into a form: its address, MIME type and name. */
export interface MediaFile {
  uri: string;
  type: string;
  name: string;
}
