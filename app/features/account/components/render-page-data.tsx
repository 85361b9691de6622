import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { VarkooDivider } from '#/components/basic';
import type { StoredPage } from '#/features/account/state/settings-slice';
import { PagesAccordion } from './pages-accordion';

/** Reading HTML takes a large script, which no other screen needs. */
export const HtmlView = lazy(() => import('./html/html-view'));

/** A content page: its text, then its questions by topic. Nothing shows until there is a page. */
export function RenderPageData({ pageData }: { pageData: StoredPage | null }) {
  if (!pageData) return null;
  return (
    <View>
      {pageData.content ? (
        <Suspense>
          <View style={styles.content}>
            <HtmlView html={pageData.content} />
          </View>
          {pageData.faqs.length > 0 && <VarkooDivider noMargin />}
        </Suspense>
      ) : null}
      {pageData.faqs.map(({ topic, content }) => (
        <PagesAccordion key={topic} heading={topic} data={content} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 20, paddingBottom: 24 } });
