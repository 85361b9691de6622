import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, T } from '#/components/basic';
import { FormErrorMessage } from '#/components/composite';
import { useSlice } from '#/core/store/use-slice';
import firstTimeSellStateSelector from '#/features/sell/state/first-time-sell-selectors';
import { FirstSellActions, firstSellReducer } from '#/features/sell/state/first-time-sell-slice';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

/** Makes a seller of the user, who stays on the page. It stands there in place of what only sellers have. */
export function FirstListing() {
  useSlice('firstTimeSell', firstSellReducer);
  const dispatch = useDispatch();
  const { isLoading, errorMessage } = useSelector(firstTimeSellStateSelector);
  return (
    <View style={styles.prompt}>
      <T
        title="register_as_seller"
        intlType="sell"
        textStyle={[Typography.style.standardU(), styles.promptText]}
      />
      <Button
        title="listing_first_item"
        intlType="sell"
        loading={isLoading}
        disabled={isLoading}
        buttonStyle={styles.promptButton}
        onPress={() => dispatch(FirstSellActions.registerSellerGlobal())}
      />
      {errorMessage && <FormErrorMessage errorMessage={errorMessage} isSending={isLoading} />}
    </View>
  );
}

const styles = StyleSheet.create({
  prompt: { ...Mixins.columnCenter, flex: 1, gap: 20, padding: 24 },
  promptText: { textAlign: 'center', textTransform: 'capitalize' },
  promptButton: { alignSelf: 'stretch' },
});
