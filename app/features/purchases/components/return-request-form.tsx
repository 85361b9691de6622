import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useDispatch, useSelector } from 'react-redux';
import { photoTile } from '#/components/attached-photos';
import { Input, T } from '#/components/basic';
import { AttachedPhotos, ReportProductOptionButton } from '#/components/composite';
import { returnProductOptions } from '#/core/base/constants';
import { navigate } from '#/core/navigation/navigation-service';
import type { PickedMedia } from '#/core/records';
import { ChoiceRow } from '#/features/checkout/components/choice-row';
import { returnRequestStateSelector } from '#/features/purchases/state/return-request-selectors';
import { ReturnRequestActions } from '#/features/purchases/state/return-request-slice';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface ReturnRequestFormProps {
  imageList: PickedMedia[];
  onAddImagePress: () => void;
  removeImage: (uri: string) => void;
}

const Heading = ({ title }: { title: string }) => (
  <T title={title} intlType="product" textStyle={[Typography.style.standardBold(), styles.heading]} />
);

export const mostPhotos = 5;

/** Why the buyer wants to return an item, with photos that show it. */
export function ReturnRequestForm({ imageList, onAddImagePress, removeImage }: ReturnRequestFormProps) {
  const dispatch = useDispatch();
  const aboutProduct = useTranslation('product');
  const { reason, comment, isTermConditionAccepted } = useSelector(returnRequestStateSelector);
  const choose = (value: string) => {
    dispatch(ReturnRequestActions.setReason(value));
    Keyboard.dismiss();
  };
  return (
    <View style={styles.form}>
      <Heading title="why_are_you_returning_this_item" />
      <View role="radiogroup">
        {returnProductOptions.map(({ title, value }) => (
          <ReportProductOptionButton
            key={value}
            title={title}
            intlType="product"
            selected={reason === value}
            onPress={() => choose(value)}
          />
        ))}
      </View>
      <Heading title="attachments" />
      <AttachedPhotos removesByTap photos={imageList} onRemove={removeImage}>
        {imageList.length < mostPhotos && (
          <Pressable
            role="button"
            aria-label={aboutProduct('attachments')}
            style={({ pressed }) => [photoTile, styles.adding, pressed && styles.pressed]}
            onPress={onAddImagePress}
          >
            <MaterialIcons aria-hidden name="add-photo-alternate" size={30} color={Colors.primaryColor} />
          </Pressable>
        )}
      </AttachedPhotos>
      <Heading title="add_a_comment" />
      <Input
        placeholder="add_more_details_about_your_issue"
        intlType="product"
        value={comment}
        onChangeText={(text) => dispatch(ReturnRequestActions.setComment(text))}
      />
      <ChoiceRow
        role="checkbox"
        isChosen={isTermConditionAccepted}
        onPress={() => navigate('ReturnTermAndCondition')}
      >
        <T title="terms_and_conditions" color={Colors.linkColor} />
      </ChoiceRow>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: 20 },
  heading: { marginTop: 28 },
  adding: { ...Mixins.columnCenter, borderWidth: 1, borderStyle: 'dashed', borderColor: Colors.primaryColor },
  pressed: { opacity: 0.6 },
});
