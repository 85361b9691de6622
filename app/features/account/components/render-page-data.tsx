import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { VarkooDivider } from '#/components/basic';
import type { StoredPage } from '#/features/account/state/settings-slice';
import HtmlView from './html/html-view';
import { PagesAccordion } from './pages-accordion';

interface RenderPageDataProps {
  pageData: StoredPage | null;
  /** What the screen shows below the page. */
  children?: ReactNode;
}

/** A content page: its text, then its questions by topic. Nothing shows until there is a page. */
export function RenderPageData({ pageData, children }: RenderPageDataProps) {
  if (!pageData) return null;
  return (
    <View>
      {pageData.content ? (
        <>
          <View style={styles.content}>
            <HtmlView html={pageData.content} />
          </View>
          {(children !== undefined || pageData.faqs.length > 0) && <VarkooDivider noMargin />}
        </>
      ) : null}
      {pageData.faqs.map(({ topic, content }) => (
        <PagesAccordion key={topic} heading={topic} data={content} />
      ))}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 20, paddingBottom: 24 } });
