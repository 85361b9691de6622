/** Those who want to hear of something, each until they call what `add` has given them. */
export function createListeners<News = void>() {
  const listeners = new Set<(news: News) => void>();
  return {
    add(listener: (news: News) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell: (news: News) => listeners.forEach((listener) => listener(news)),
  };
}
