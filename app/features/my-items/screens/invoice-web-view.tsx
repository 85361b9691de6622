import { Pressable, StyleSheet } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { ScrolledContainer } from '#/components/basic';
import { ShownPage } from '#/components/shown-page';
import type { MyItemsRoutes } from '#/core/navigation/route-params';
import { shareLink } from '#/core/share-link';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';

/** Shows a document, and lets the seller send its address to somebody. */
export default function InvoiceWebView() {
  const { filePath } = useRoute<RouteProp<MyItemsRoutes, 'InvoiceWebView'>>().params;
  const t = useTranslation();
  const share = useTranslation('myitems')('share');
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <ShownPage address={filePath} title={t('invoice')} style={styles.document} />
      <Pressable
        role="button"
        aria-label={share}
        style={styles.share}
        onPress={() => void shareLink({ title: t('invoice'), message: t('invoice'), link: filePath })}
      >
        <Ionicons name="share-social-outline" size={28} color={Colors.textColor} />
      </Pressable>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  document: { flex: 1 },
  share: { alignSelf: 'flex-start', padding: 14 },
});
