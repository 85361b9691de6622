/** The settings that the build was made with: `app.config.ts` collects them, the bundler writes them in here. */
export const buildSettings: Readonly<Record<string, string | undefined>> = JSON.parse(
  process.env.EXPO_PUBLIC_SETTINGS || '{}',
);
