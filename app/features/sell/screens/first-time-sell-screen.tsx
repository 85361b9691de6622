import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Image, ScrolledContainer, T } from '#/components/basic';
import { FormErrorMessage } from '#/components/composite';
import { adjustEvent } from '#/core/base/constants';
import { useSlice } from '#/core/store/use-slice';
import { useAdjust } from '#/device/hooks';
import { webEngageLogEvent } from '#/device/marketing';
import firstTimeSellStateSelector from '#/features/sell/state/first-time-sell-selectors';
import { FirstSellActions, firstSellReducer } from '#/features/sell/state/first-time-sell-slice';
import { quietTextColor } from '#/theme/colors';
import { Images } from '#/theme/images';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';

/** How selling goes, each with the keys of its title and its text. */
const promises = [
  { icon: Images.SellIcon, title: 'sell_it', text: 'list_sell_items' },
  { icon: Images.TruckIcon, title: 'ship_it', text: 'ship_it_desc' },
  { icon: Images.MoneyIcon, title: 'get_paid', text: 'get_paid_desc' },
];

/** Wins a user over to sell, and makes a seller of them. */
export default function FirstTimeSellScreen() {
  useSlice('firstTimeSell', firstSellReducer);
  const dispatch = useDispatch();
  const { isLoading, errorMessage } = useSelector(firstTimeSellStateSelector);
  useEffect(() => {
    useAdjust.trackEvent(adjustEvent.first_time_sell);
    webEngageLogEvent('First Time Sell Screen');
  }, []);
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <Image source={Images.SellImage1} style={styles.picture} />
        {promises.map(({ icon, title, text }) => (
          <View key={title} style={styles.promise}>
            <Image source={icon} resizeMode="contain" style={styles.icon} />
            <T
              role="heading"
              title={title}
              intlType="sell"
              textStyle={[Typography.style.header3(), styles.text]}
            />
            <T title={text} intlType="sell" color={quietTextColor} textStyle={styles.text} />
          </View>
        ))}
      </ScrollView>
      <View style={styles.foot}>
        {errorMessage && <FormErrorMessage errorMessage={errorMessage} isSending={isLoading} size={14} />}
        <Button
          title="listing_first_item"
          intlType="sell"
          loading={isLoading}
          disabled={isLoading}
          onPress={() => dispatch(FirstSellActions.registerSeller())}
        />
      </View>
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  content: { gap: 18, paddingBottom: 16 },
  picture: { width: '100%', aspectRatio: 1170 / 960 },
  promise: { alignItems: 'center', gap: 4, paddingHorizontal: 32 },
  icon: { width: moderateScale(48), height: moderateScale(48) },
  text: { textAlign: 'center' },
  foot: { gap: 12, paddingVertical: 12, paddingHorizontal: 20 },
});
