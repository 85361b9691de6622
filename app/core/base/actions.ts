type Capital = 'A' | 'B' | 'C' | 'D' | 'E' | 'F' | 'G' | 'H' | 'I' | 'J' | 'K' | 'L' | 'M' | 'N' | 'O' | 'P' | 'Q' | 'R' | 'S' | 'T' | 'U' | 'V' | 'W' | 'X' | 'Y' | 'Z'; // prettier-ignore

/**
 * `saveFCMToken` → `SAVE_FCM_TOKEN`, for the compiler; `actionType` does the same at run time. An underscore goes
 * behind a small letter before a capital, and before the last capital of an acronym that another word follows.
 */
export type ActionType<
  Name extends string,
  Done extends string = '',
> = Name extends `${infer Letter}${infer Rest}`
  ? Rest extends `${infer Next}${string}`
    ? [Letter extends Capital ? true : false, Next extends Capital ? true : false] extends infer Capitals
      ? Capitals extends [false, true]
        ? ActionType<Rest, `${Done}${Uppercase<Letter>}_`>
        : Capitals extends [true, false]
          ? ActionType<Rest, Done extends '' | `${string}_` ? `${Done}${Letter}` : `${Done}_${Letter}`>
          : ActionType<Rest, `${Done}${Uppercase<Letter>}`>
      : never
    : `${Done}${Uppercase<Letter>}`
  : Done;

type Arguments = Record<string, unknown>;
// `any`, since the creators of one table take different arguments.
export type ActionTable = Record<string, (...args: any[]) => Arguments>;

export interface Creator<Args extends unknown[], Payload, Type extends string> {
  (...args: Args): Payload & { type: Type };
  type: Type;
}
export type Creators<Table extends ActionTable> = {
  [Name in keyof Table & string]: Creator<Parameters<Table[Name]>, ReturnType<Table[Name]>, ActionType<Name>>;
};
export type Types<Table extends ActionTable> = {
  [Name in keyof Table & string as ActionType<Name>]: ActionType<Name>;
};

export const actionType = (name: string) =>
  name
    .replace(/([a-z0-9])([A-Z])/g, '$1_$2')
    .replace(/([A-Z])([A-Z][a-z])/g, '$1_$2')
    .toUpperCase();

/**
 * Declares a slice's actions: the name of each creator, and its arguments by name. The type strings carry no prefix, so
 * all slices of the app share one namespace. Several slices react to the same type on purpose.
 */
export function createActions<Table extends ActionTable>(table: Table) {
  const creators: Record<string, unknown> = {};
  const types: Record<string, string> = {};
  for (const [name, payload] of Object.entries(table)) {
    const type = actionType(name);
    types[type] = type;
    creators[name] = Object.assign((...args: unknown[]) => ({ ...payload(...args), type }), { type });
  }
  return { Creators: creators as Creators<Table>, Types: types as Types<Table> };
}
