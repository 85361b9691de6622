/** Browsers go by the roles "alert" and "status". */
export const useTold = (_text: string | undefined, _isInFront: boolean, _id?: string) => undefined;
