import { Suspense } from 'react';
import { ScrollView } from 'react-native';
import { useSelector } from 'react-redux';
import { ScrolledContainer } from '#/components/basic';
import { HtmlView } from '#/features/account/components/html/lazy-html-view';
import { settingsStateSelector } from '#/features/account/state/settings-selectors';

/** The article that was chosen last. */
export default function HelpCenterDetailScreen() {
  const { hepCenterDetail } = useSelector(settingsStateSelector);
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={{ paddingTop: 0 }}>
      <ScrollView contentContainerStyle={{ padding: 20 }}>
        <Suspense>
          <HtmlView html={hepCenterDetail?.content ?? ''} spanIndent={10} />
        </Suspense>
      </ScrollView>
    </ScrolledContainer>
  );
}
