/** All colours of the app. Screens and components take them from here. */
export const Colors = {
  background: '#ffffff',
  white: 'white',
  primaryColor: '#4736BF',
  darkBlue: '#062845',
  linkColor: '#2e96f2',
  textColor: '#404042',
  disabledGrey: '#d3d3d3',
  dropOptionGrey: '#FAFAFA',
  lightGrey: '#F4F4F4',
  dividerColor: '#f5f5f5',
  dangerRed: 'red',
  iconGrey: '#7e7e7e',
  mediumGrey: '#dcdcdc',
  black: '#000000',
  productDetailCardColor: '#FDFDFD',
  borderListColor: '#EFEFEF',
  starGold: '#F0B000',
  verticalLineColor: '#D8D8D8',
  borderGrey: '#EAEAEA',
  brandGreyColor: '#808080',
  videoPlayerbackground: '#323232',
  visibleColor: '#9A9A9A',
} as const;

/** For hints and small print, where the greys of the palette are too pale to be read. */
export const quietTextColor = '#6c6c6f';
