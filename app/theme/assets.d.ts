/** What the bundler makes of an imported asset: its number in the asset registry. */
declare module '*.png' {
  const picture: number;
  export default picture;
}
declare module '*.jpg' {
  const picture: number;
  export default picture;
}
declare module '*.jpeg' {
  const picture: number;
  export default picture;
}
declare module '*.ttf' {
  const font: number;
  export default font;
}
