import { ScrolledContainer } from '#/components/basic';
import { LIVE_CHAT_PAGE } from '#/core/base/menus';
import { useTranslation } from '#/i18n/use-translation';
import { EmbeddedPage } from '#/platform/embedded-page';

/** The page of an outside support service. The app neither tells it anything nor listens to it. */
export default function LiveChat() {
  const t = useTranslation();
  return (
    <ScrolledContainer safeEdgesBottom>
      <EmbeddedPage title={t('live_chat')} address={LIVE_CHAT_PAGE} />
    </ScrolledContainer>
  );
}
