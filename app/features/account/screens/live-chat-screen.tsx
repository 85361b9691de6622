import { StyleSheet } from 'react-native';
import { ScrolledContainer } from '#/components/basic';
import { LIVE_CHAT_PAGE } from '#/core/base/menus';
import { useTranslation } from '#/i18n/use-translation';
import { EmbeddedPage } from '#/platform/embedded-page';
import { KeyboardAvoidingView } from '#/platform/keyboard-avoiding-view';

/** The page of an outside support service. The app neither tells it anything nor listens to it. */
export default function LiveChat() {
  const t = useTranslation();
  return (
    <ScrolledContainer safeEdgesBottom>
      <KeyboardAvoidingView style={styles.page}>
        <EmbeddedPage title={t('live_chat')} address={LIVE_CHAT_PAGE} />
      </KeyboardAvoidingView>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
