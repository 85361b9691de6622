/** What the user sends to somebody. */
export interface SharedLink {
  title: string;
  message: string;
  link: string;
}
