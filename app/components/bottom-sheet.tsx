import { use } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { LookupOptions } from '#/i18n/translate';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { CustomModal, type ModalProps } from './modal';
import { SheetAnswers, useSheetAnswers } from './sheet-answers';
import { T } from './text';

export interface BottomSheetProps extends Omit<ModalProps, 'isVisible' | 'closing'> {
  visible: boolean;
  /** Called by every closing gesture. The sheet goes away once the caller clears `visible`. */
  visibleFun?: () => void;
  /** A key of the dictionary. */
  title?: string;
  intlType?: LookupOptions['ns'];
  noSwipe?: boolean;
  /** The backdrop and the back button do nothing. A swipe still closes, unless `noSwipe` is set too. */
  locked?: boolean;
  /** Draws no grab bar. */
  noBar?: boolean;
  isKeyboardAvoidView?: boolean;
  modalStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  barStyle?: StyleProp<ViewStyle>;
}

const lock = { onBackdropPress: null, onBackButtonPress: null };

/** A panel at the bottom edge of the screen. */
export function BottomSheet({
  visible,
  visibleFun,
  title,
  intlType,
  noSwipe = false,
  locked = false,
  noBar = false,
  isKeyboardAvoidView = false,
  modalStyle,
  containerStyle,
  titleContainerStyle,
  titleStyle,
  barStyle,
  children,
  ...rest
}: BottomSheetProps) {
  const t = useTranslation(intlType);
  const answers = useSheetAnswers(visible);
  const bottom = use(SafeAreaInsetsContext)?.bottom ?? 0;
  return (
    <CustomModal
      slides
      style={styles.docked}
      swipeDirection={noSwipe ? null : 'down'}
      avoidKeyboard={isKeyboardAvoidView}
      isVisible={visible}
      aria-label={title && t(title)}
      {...(locked && lock)}
      closing={visibleFun}
      {...rest}
    >
      <View style={[styles.panel, { paddingBottom: 20 + bottom }, modalStyle]}>
        {!noBar && <View style={[styles.bar, barStyle]} />}
        <View style={[styles.content, containerStyle]}>
          {title && (
            <View style={titleContainerStyle}>
              <T
                role="heading"
                title={title}
                intlType={intlType}
                textStyle={[Typography.style.header2(), styles.title, titleStyle]}
              />
            </View>
          )}
          <SheetAnswers value={answers}>{children}</SheetAnswers>
        </View>
      </View>
    </CustomModal>
  );
}

const styles = StyleSheet.create({
  docked: { justifyContent: 'flex-end', padding: 0 },
  panel: {
    maxHeight: '90%',
    padding: 20,
    borderTopStartRadius: 15,
    borderTopEndRadius: 15,
    backgroundColor: Colors.background,
  },
  // The bar floats above the panel's upper edge.
  bar: {
    top: -33,
    alignSelf: 'center',
    width: 60,
    height: 3,
    borderRadius: 2,
    backgroundColor: Colors.background,
  },
  // A list inside can only scroll if the content is no higher than the panel.
  content: { flexShrink: 1 },
  title: { textAlign: 'center' },
});
