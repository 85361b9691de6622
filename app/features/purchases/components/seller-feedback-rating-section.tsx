import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Avatar } from '#/components/avatar';
import { Input, T } from '#/components/basic';
import { StarRating } from '#/components/star-rating';
import type { ProductRecord } from '#/core/records';
import { sellerFeedbackStateSelector } from '#/features/purchases/state/seller-feedback-selectors';
import { SellerFeedbackActions } from '#/features/purchases/state/seller-feedback-slice';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

/** The seller of an item, with the stars and the words that the buyer gives. */
export function SellerFeedbackRatingSection({ data: { user } }: { data: ProductRecord }) {
  const dispatch = useDispatch();
  const { rating, comment } = useSelector(sellerFeedbackStateSelector);
  return (
    <View style={styles.section}>
      {/* A seller without a name gets an empty disc. */}
      <Avatar size={96} picture={user?.profileImage} name={user?.displayName || ' '} />
      <T isPlain title={user?.displayName} textStyle={[Typography.style.standardBold(), styles.name]} />
      <StarRating
        rating={rating}
        size={40}
        onChange={(stars) => dispatch(SellerFeedbackActions.setRating(stars))}
      />
      <Input
        placeholder="please_write_a_review_for_the_seller"
        intlType="product"
        multiline
        value={comment}
        containerStyle={styles.review}
        inputStyle={Typography.style.subTextU()}
        inputContainerStyle={styles.frame}
        onChangeText={(text) => dispatch(SellerFeedbackActions.onReviewTextChanged(text))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { alignItems: 'center', gap: 12, padding: 20 },
  name: { maxWidth: '100%', textAlign: 'center' },
  review: { alignSelf: 'stretch', marginTop: 12 },
  frame: {
    alignItems: 'stretch',
    height: 100,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Colors.mediumGrey,
    borderRadius: 8,
    backgroundColor: Colors.dropOptionGrey,
  },
});
