import { StyleSheet } from 'react-native';
import { ScrolledContainer } from '#/components/basic';
import { ShownPage } from '#/components/shown-page';
import { LIVE_CHAT_PAGE } from '#/core/base/menus';
import { useViewerId } from '#/core/session/use-viewer-id';
import { useTranslation } from '#/i18n/use-translation';
import { KeyboardAvoidingPage } from '#/platform/keyboard-avoiding-view';
import { OwnPages } from '#/platform/own-pages';

/** The page of an outside support service. The app neither tells it anything nor listens to it. */
export default function LiveChat() {
  const t = useTranslation();
  const viewerId = useViewerId();
  return (
    <ScrolledContainer safeEdgesBottom>
      <KeyboardAvoidingPage style={styles.page}>
        <OwnPages key={viewerId} reader={viewerId}>
          <ShownPage title={t('live_chat')} address={LIVE_CHAT_PAGE} />
        </OwnPages>
      </KeyboardAvoidingPage>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
