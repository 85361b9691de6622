export const position = {
  current: (maximumAge: number) =>
    new Promise<{ lat: number; lng: number }>((resolve, reject) => {
      navigator.geolocation.getCurrentPosition(
        ({ coords }) => resolve({ lat: coords.latitude, lng: coords.longitude }),
        reject,
        { enableHighAccuracy: true, maximumAge },
      );
    }),
  /** The browser asks by itself when the position is read. */
  authorise: async () => 'undetermined',
};
