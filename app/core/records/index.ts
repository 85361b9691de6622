export type * from './address';
export type * from './common';
export * from './order';
export type * from './product';
export type * from './query';
export type * from './settings';
export type * from './support';
export type * from './user';
export type * from './wallet';
