import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { FooterButton } from '#/components/composite';
import { SellImagePickerModal } from '#/components/feature';
import type { ButtonProps } from '#/components/button';
import { InfoButton } from '#/components/info-button';
import { useTranslation } from '#/i18n/use-translation';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { CameraDrawing } from './sell-drawings';
import { StepPage } from './step-page';
import type { useMediaSheet } from './use-media-sheet';

interface MediaPageProps {
  /** The photos and the video; nothing while there are none. */
  children: ReactNode;
  /** How many photos there are, and how many the item needs. */
  count: number;
  minimum: number;
  sheet: Pick<ReturnType<typeof useMediaSheet>, 'isOpen' | 'open' | 'close' | 'withCamera'>;
  openCamera: () => Promise<void>;
  openVideoCamera: () => Promise<void>;
  openGallery: () => Promise<void>;
  /** The button that goes on once there are enough photos. */
  button: ButtonProps;
  /** Stands above the button. */
  message?: ReactNode;
}

/** Asks for the photos and the video of an item. The button counts the photos until there are enough. */
export function MediaPage({
  children,
  count,
  minimum,
  sheet,
  openCamera,
  openVideoCamera,
  openGallery,
  button,
  message,
}: MediaPageProps) {
  const t = useTranslation('sell');
  const hasEnough = count >= minimum;
  return (
    <StepPage
      contentStyle={styles.content}
      foot={
        <>
          {message}
          <FooterButton
            {...button}
            title={hasEnough ? button.title : `${count} / ${minimum}`}
            // The count stands left of what is asked for, in Arabic too.
            titleStyle={!hasEnough && { writingDirection: 'ltr' }}
            disabled={!hasEnough || button.disabled}
          />
        </>
      }
    >
      <View style={styles.hints}>
        <T title="add_atleast_n_images" intlType="sell" value={minimum} size={16} />
        <View style={styles.tip}>
          <T title="tap_the" intlType="sell" size={16} />
          <InfoButton info="assetInfo" />
          <T title="photo_tips" intlType="sell" size={16} />
        </View>
      </View>
      {children || (
        <View style={styles.empty}>
          <Pressable
            role="button"
            aria-label={t('tap_to_upload')}
            style={({ pressed }) => pressed && styles.pressed}
            onPress={sheet.open}
          >
            <CameraDrawing width={moderateScale(120)} height={moderateScale(120)} />
          </Pressable>
          <T title="tap_to_upload" intlType="sell" size={16} />
        </View>
      )}
      <SellImagePickerModal
        visible={sheet.isOpen}
        visibleFun={sheet.close}
        openCamera={sheet.withCamera(openCamera)}
        openVideoCamera={sheet.withCamera(openVideoCamera)}
        openGallery={() => void openGallery()}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 20 },
  hints: { gap: 8 },
  tip: { ...Mixins.rowStart, flexWrap: 'wrap', gap: 6 },
  empty: { ...Mixins.columnCenter, flex: 1, gap: 16 },
  pressed: { opacity: 0.7 },
});
