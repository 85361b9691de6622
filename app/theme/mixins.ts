import type { ViewStyle } from 'react-native';
import { Colors } from './colors';
import { Typography } from './typography';

const layout = (
  flexDirection: 'row' | 'column',
  justifyContent: ViewStyle['justifyContent'],
  alignItems: ViewStyle['alignItems'],
): ViewStyle => ({ flexDirection, justifyContent, alignItems });

/** Styles for common layouts. */
export const Mixins = {
  columnCenter: layout('column', 'center', 'center'),
  columnCenterAlignStart: layout('column', 'center', 'flex-start'),
  columnBetweenAlignTop: layout('column', 'space-between', 'flex-start'),
  columnBetweenAlignEnd: layout('column', 'space-between', 'flex-end'),
  rowCenter: layout('row', 'center', 'center'),
  rowStart: layout('row', 'flex-start', 'center'),
  rowBetween: layout('row', 'space-between', 'center'),
  rowAroundAlignBase: layout('row', 'space-around', 'baseline'),
  rowBetweenAlignBase: layout('row', 'space-between', 'baseline'),
  rowBetweenAlignStart: layout('row', 'space-between', 'flex-start'),
  circle: (width: number, backgroundColor?: string): ViewStyle => ({
    ...layout('column', 'center', 'center'),
    width,
    height: width,
    borderRadius: width / 2,
    backgroundColor,
  }),
  headingTitle: (color: string = Colors.primaryColor) => ({
    ...Typography.style.header2(),
    color,
    marginHorizontal: 15,
  }),
  /** Covers the parent, with a spinner in the middle. */
  indicator: {
    ...layout('column', 'center', 'center'),
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
  } as ViewStyle,
};
