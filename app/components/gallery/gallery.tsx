import { lazy, Suspense } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { i18n } from '#/i18n/i18n';
import { forceRTL } from '#/platform/direction';
import { Colors } from '#/theme/colors';

const sections = {
  texts: lazy(() => import('./texts-section')),
  frame: lazy(() => import('./frame-section')),
  sheets: lazy(() => import('./sheets-section')),
  media: lazy(() => import('./media-section')),
  inputs: lazy(() => import('./inputs-section')),
};
type SectionName = keyof typeof sections;

async function switchLanguage() {
  const code = i18n.language === 'ar' ? 'en' : 'ar';
  await i18n.changeLanguage(code);
  forceRTL(code === 'ar');
  location.reload();
}

/**
 * The kit's components in their states: `/kit`, or one section at `/kit/sheets`. In development only. What shows something
 * only inside a page, or with the store's records, isn't here.
 */
export default function Gallery() {
  const chosen = location.pathname.split('/')[2] as SectionName | undefined;
  const names = (Object.keys(sections) as SectionName[]).filter((name) => !chosen || name === chosen);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text style={styles.language} onPress={() => void switchLanguage()}>
        English / العربية
      </Text>
      {names.map((name) => {
        const Section = sections[name];
        return (
          <View key={name}>
            <Text style={styles.title}>{name}</Text>
            <Suspense>
              <Section />
            </Suspense>
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.background },
  content: { padding: 16 },
  language: { color: Colors.linkColor, textAlign: 'right' },
  title: { fontSize: 22, color: Colors.primaryColor, marginVertical: 12, textTransform: 'capitalize' },
});
