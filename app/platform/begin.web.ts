/**
 * Starts the app as soon as its script has run. Libraries make errors while they are set up; within the script's own
 * run, each would have the browser read the whole script again to tell where.
 */
export const begin = (start: () => void) => queueMicrotask(start);
