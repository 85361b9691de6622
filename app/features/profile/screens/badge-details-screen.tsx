import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { NavHeaderLeft, ScrolledContainer, T, VarkooDivider } from '#/components/basic';
import { BadgesHeaderSection } from '#/components/composite';
import { navigate } from '#/core/navigation/navigation-service';
import type { MainRoutes } from '#/core/navigation/route-params';
import { BadgeLink } from '#/features/profile/components/badge-link';
import { Typography } from '#/theme/typography';

/** What each badge means, as keys of the dictionary. */
const descriptions: Partial<Record<string, string[]>> = {
  member_since: ['member_since_description'],
  verified_seller: ['verified_seller_description'],
  fast_responder: ['fast_responder_description', 'fast_responder_description2'],
  reliable: ['reliable_description', 'reliable_description2'],
  quick_shipper: ['quick_shipper_description'],
};

/** Explains a badge, and how it is earned. */
export default function BadgeDetails() {
  const navigation = useNavigation();
  const {
    badge,
    earned = false,
    visitor = false,
  } = useRoute<RouteProp<MainRoutes, 'BadgeInfoScreen'>>().params;
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <NavHeaderLeft canGoBack title={`${badge}_header`} intlType="badges" />,
    });
  }, [navigation, badge]);

  const texts = descriptions[badge];
  if (!texts) return null;
  return (
    <ScrolledContainer safeEdgesBottom>
      <ScrollView>
        <BadgesHeaderSection complete={earned} />
        <VarkooDivider />
        <View style={styles.texts}>
          <T role="heading" title="description" textStyle={Typography.style.header1()} />
          {texts.map((text) => (
            <T key={text} title={text} intlType="badges" size={16} textStyle={styles.text} />
          ))}
          {badge === 'verified_seller' && !visitor && <VerificationLinks earned={earned} />}
        </View>
      </ScrollView>
    </ScrolledContainer>
  );
}

const VerificationLinks = ({ earned }: { earned: boolean }) => (
  <>
    <BadgeLink title="learn_more" onPress={() => navigate('FAQScreen')} />
    <BadgeLink
      title={earned ? 'verified_seller_description2_complete' : 'verified_seller_description2'}
      disabled={earned}
      onPress={() => navigate('WalletKYCScreen')}
    />
  </>
);

const styles = StyleSheet.create({
  texts: { gap: 16, paddingHorizontal: 20 },
  text: { lineHeight: 24 },
});
