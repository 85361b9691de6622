import { useRef, useState } from 'react';
import { ScrollView, View, type ViewInstance } from 'react-native';
import { AnchoredLayer } from '#/components/anchored-layer';
import { AppForceUpdateModal } from '#/components/app-force-update-modal';
import { AppUpdateModal } from '#/components/app-update-modal';
import { BottomSheet } from '#/components/bottom-sheet';
import { UButton } from '#/components/button';
import { DeleteItemAlert } from '#/components/delete-item-alert';
import { FlashMessages, LastingMessages } from '#/components/flash-messages';
import { ImagePickerModal } from '#/components/image-picker-modal';
import { MessageModal } from '#/components/message-modal';
import { CustomModal } from '#/components/modal';
import { MoreOptionModal } from '#/components/more-option-modal';
import { SuccessModal } from '#/components/success-modal';
import { T } from '#/components/text';
import { VarkoAlert } from '#/components/varko-alert';
import { showFlashMessage } from '#/core/flash-messages';
import { Colors } from '#/theme/colors';
import { Sample } from './sample';

const rows = Array.from({ length: 30 }, (_, index) => `Row ${index + 1}`);
const failures = ['The photo "front.jpg" is too large', 'Something went wrong'];

/** Every overlay by the name of the button that opens it. */
const overlays = {
  Modal: (visible: boolean, close: () => void) => (
    <CustomModal isVisible={visible} closing={close}>
      <View style={{ padding: 30, backgroundColor: Colors.background }}>
        <T title="Swipe me away in any direction" />
      </View>
    </CustomModal>
  ),
  BottomSheet: (visible: boolean, close: () => void) => (
    <BottomSheet visible={visible} visibleFun={close} title="language" intlType="settings">
      <T title="Content" textStyle={{ paddingVertical: 40 }} />
    </BottomSheet>
  ),
  'BottomSheet with a list': (visible: boolean, close: () => void) => (
    <BottomSheet
      visible={visible}
      visibleFun={close}
      title="brand"
      propagateSwipe
      modalStyle={{ height: '65%' }}
    >
      <ScrollView>
        {rows.map((row) => (
          <T key={row} title={row} isPlain textStyle={{ paddingVertical: 14 }} />
        ))}
      </ScrollView>
    </BottomSheet>
  ),
  'BottomSheet, locked': (visible: boolean, close: () => void) => (
    <BottomSheet visible={visible} visibleFun={close} locked noSwipe>
      <UButton title="close" onPress={close} />
    </BottomSheet>
  ),
  'MessageModal, success': (visible: boolean, close: () => void) => (
    <MessageModal visible={visible} visibleFun={close} message="Your offer is on its way" type="Success" />
  ),
  'MessageModal, error': (visible: boolean, close: () => void) => (
    <MessageModal visible={visible} visibleFun={close} message="This item is already sold" type="Error" />
  ),
  MessageModal: (visible: boolean, close: () => void) => (
    <MessageModal visible={visible} visibleFun={close} message="favorite_fallback_desc" intlType="product" />
  ),
  MoreOptionModal: (visible: boolean, close: () => void) => (
    <MoreOptionModal
      visible={visible}
      visibleFun={close}
      intlType="product"
      options={[
        {
          title: 'report_this_product',
          onPress: () => showFlashMessage({ type: 'success', message: 'report_this_product', ns: 'product' }),
        },
      ]}
    />
  ),
  'SuccessModal, loading': (visible: boolean, close: () => void) => (
    <SuccessModal visible={visible} visibleFun={close} title="loading_sell" intlType="sell" loading />
  ),
  'SuccessModal, failed': (visible: boolean, close: () => void) => (
    <SuccessModal
      visible={visible}
      visibleFun={close}
      title="loading_sell"
      failed
      failedMessages={failures}
    />
  ),
  SuccessModal: (visible: boolean, close: () => void) => (
    <SuccessModal visible={visible} visibleFun={close} title="success_draft" intlType="sell" />
  ),
  VarkoAlert: (visible: boolean, close: () => void) => (
    <VarkoAlert
      visible={visible}
      visibleFun={close}
      message="leave_sell_form"
      intlType="sell"
      onYesPress={() => showFlashMessage({ type: 'success', message: 'yes', ns: 'sell' })}
    />
  ),
  DeleteCloseAlert: (visible: boolean, close: () => void) => (
    <DeleteItemAlert visible={visible} visibleFun={close} onYesPress={() => {}} />
  ),
  AppUpdateModal: (visible: boolean, close: () => void) => (
    <AppUpdateModal visible={visible} visibleFun={close} />
  ),
  AppForceUpdateModal: (visible: boolean, close: () => void) => (
    <AppForceUpdateModal visible={visible} visibleFun={close} />
  ),
  ImagePickerModal: (visible: boolean, close: () => void) => (
    <ImagePickerModal visible={visible} visibleFun={close} openCamera={close} openGallery={close} />
  ),
};

function Overlay({ name }: { name: keyof typeof overlays }) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <UButton outline title={name} titleStyle={{ textTransform: 'none' }} onPress={() => setVisible(true)} />
      {overlays[name](visible, () => setVisible(false))}
    </>
  );
}

function Menu({ align }: { align: 'start' | 'end' | 'stretch' }) {
  const [open, setOpen] = useState(false);
  const anchor = useRef<ViewInstance>(null);
  const close = () => setOpen(false);
  return (
    <View ref={anchor} style={{ width: 160, alignSelf: align === 'end' ? 'flex-end' : 'flex-start' }}>
      <UButton outline title={`Menu, ${align}`} onPress={() => setOpen(true)} />
      <AnchoredLayer anchor={anchor} visible={open} onClose={close} align={align}>
        {rows.slice(0, align === 'stretch' ? 30 : 3).map((row) => (
          <UButton key={row} title={row} outline buttonStyle={{ borderWidth: 0 }} onPress={close} />
        ))}
      </AnchoredLayer>
    </View>
  );
}

export default function SheetsSection() {
  return (
    <View style={{ gap: 8 }}>
      <Sample name="Flash messages">
        <LastingMessages />
        <UButton
          title="danger"
          onPress={() =>
            showFlashMessage({ type: 'danger', message: 'Countries are unavailable', autoHide: false })
          }
        />
        <UButton
          title="warning"
          onPress={() =>
            showFlashMessage({
              type: 'warning',
              message: 'favorite_fallback',
              description: 'favorite_fallback_desc',
              ns: 'product',
            })
          }
        />
      </Sample>
      {(Object.keys(overlays) as (keyof typeof overlays)[]).map((name) => (
        <Overlay key={name} name={name} />
      ))}
      <Sample name="AnchoredLayer">
        <Menu align="start" />
        <Menu align="end" />
        <Menu align="stretch" />
      </Sample>
      <FlashMessages />
    </View>
  );
}
