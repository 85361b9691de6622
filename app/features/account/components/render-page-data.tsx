import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { VarkooDivider } from '#/components/basic';
import type { StoredPage } from '#/features/account/state/settings-slice';
import { HtmlView } from './html/lazy-html-view';
import { PagesAccordion } from './pages-accordion';

interface RenderPageDataProps {
  pageData: StoredPage | null;
  /** The screen shows something else below the page. */
  isFollowed?: boolean;
}

/** A content page: its text, then its questions by topic. Nothing shows until there is a page. */
export function RenderPageData({ pageData, isFollowed = false }: RenderPageDataProps) {
  if (!pageData) return null;
  return (
    <View>
      {pageData.content ? (
        <Suspense>
          <View style={styles.content}>
            <HtmlView html={pageData.content} />
          </View>
          {(isFollowed || pageData.faqs.length > 0) && <VarkooDivider noMargin />}
        </Suspense>
      ) : null}
      {pageData.faqs.map(({ topic, content }) => (
        <PagesAccordion key={topic} heading={topic} data={content} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 20, paddingBottom: 24 } });
