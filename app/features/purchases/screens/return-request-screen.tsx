import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Button, Loader, ScrolledContainer, VarkooDivider } from '#/components/basic';
import { ProductWithTitleAndPrice, SliceMessage } from '#/components/composite';
import { ReturnRequestForm, ReturnRequestImagePickerModal } from '#/components/feature';
import { goBackLater } from '#/core/navigation/go-back-later';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useSlice } from '#/core/store/use-slice';
import { useImagePicker } from '#/device/hooks';
import { mostPhotos } from '#/features/purchases/components/return-request-form';
import {
  returnRequestRootSelector,
  returnRequestStateSelector,
} from '#/features/purchases/state/return-request-selectors';
import { ReturnRequestActions, returnRequestReducer } from '#/features/purchases/state/return-request-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';

/** The buyer asks to return the item of a delivered order. */
export default function ReturnRequestScreen() {
  useSlice('returnRequest', returnRequestReducer);
  const dispatch = useDispatch();
  const { data, orderId } = useRoute<RouteProp<MainRoutes, 'ReturnRequest'>>().params;
  const { reason, comment, isTermConditionAccepted, isLoading } = useSelector(returnRequestStateSelector);
  const { imageSource: imageList, takePhoto, pickPhotos, removeOnePhoto } = useImagePicker([]);
  const [isPicking, setIsPicking] = useState(false);
  // The last photo closes the sheet for good: it must not come back by itself when the buyer takes one out again.
  if (isPicking && imageList.length >= mostPhotos) setIsPicking(false);
  const isComplete = reason !== '' && comment !== '' && imageList.length > 0 && isTermConditionAccepted;

  const submit = () => {
    if (isComplete) dispatch(ReturnRequestActions.createReturnRequest(orderId, imageList));
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      <KeyboardAwareScrollView bottomOffset={20} keyboardShouldPersistTaps="handled">
        <ProductWithTitleAndPrice data={data} />
        <VarkooDivider noMargin />
        <ReturnRequestForm
          imageList={imageList}
          onAddImagePress={() => setIsPicking(true)}
          removeImage={removeOnePhoto}
        />
        <View style={styles.foot}>
          <Button title="submit" disabled={!isComplete} onPress={submit} />
        </View>
      </KeyboardAwareScrollView>
      <SliceMessage
        slice={returnRequestRootSelector}
        reset={ReturnRequestActions.resetMessage}
        onSuccess={goBackLater}
        intlType="product"
      />
      <ReturnRequestImagePickerModal
        visible={isPicking}
        visibleFun={() => setIsPicking(false)}
        openCamera={() => void takePhoto(mostPhotos)}
        openGallery={() => void pickPhotos(mostPhotos)}
      />
      <Loader isVisible={isLoading} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 0 }, foot: { padding: 20 } });
