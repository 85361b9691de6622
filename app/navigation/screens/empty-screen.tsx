import { StyleSheet, View } from 'react-native';
import { useRoute } from '@react-navigation/native';
import { Button, Image, ScrolledContainer, T } from '#/components/basic';
import { navigate } from '#/core/navigation/navigation-service';
import type { TabRoutes } from '#/core/navigation/route-params';
import { tabs } from '#/navigation/tabs';
import { Colors } from '#/theme/colors';
import { Images } from '#/theme/images';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';

const sell = tabs[2];

/** Tells what a tab is for until its own screen is there, and leads back to the products. */
export default function EmptyScreen({ tab }: { tab?: keyof TabRoutes }) {
  const { name } = useRoute();
  const { label, content, icon } = tabs.find((one) => one.name === (tab ?? name)) ?? sell;
  return (
    <ScrolledContainer safeEdgesTop containerStyle={styles.page}>
      <View style={styles.disc}>
        <Image
          source={icon ?? Images.SellIcon}
          tintColor={icon === undefined ? undefined : Colors.primaryColor}
          style={icon ? styles.icon : styles.picture}
        />
      </View>
      <T role="heading" title={label} textStyle={[Typography.style.header1(), styles.title]} />
      <T title={content} size={16} color={Colors.iconGrey} textStyle={styles.text} />
      <Button title="start_exploring" buttonStyle={styles.button} onPress={() => navigate('HomeStack')} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  // Leaves the lower edge to the tab bar.
  page: { ...Mixins.columnCenter, gap: 12, paddingHorizontal: 40, paddingBottom: moderateScale(80) },
  disc: { ...Mixins.circle(moderateScale(120), Colors.lightGrey), marginBottom: 16 },
  icon: { width: moderateScale(52), height: moderateScale(52) },
  picture: { width: moderateScale(100), height: moderateScale(100) },
  title: { textAlign: 'center', textTransform: 'capitalize' },
  text: { lineHeight: moderateScale(24), textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 20 },
});
