import {
  Pressable,
  StyleSheet,
  View,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { T } from '#/components/basic';
import type { AddressRecord } from '#/core/records';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { AnimatedAddress } from './animated-address';

interface AddressCardProps extends Omit<PressableProps, 'children' | 'style'> {
  data: AddressRecord;
  /** The place in the list: each card slides in a little after the one before it. */
  index?: number;
  /** One of several to choose from: a circle takes the place of the icons. */
  checkBox?: boolean;
  selected?: boolean;
  /** Shows neither icons nor circle. */
  readOnly?: boolean;
  /** Doesn't tell whether this is the default address. */
  hideTick?: boolean;
  /** A press leads to other addresses, which the card says. */
  shippingOption?: boolean;
  /** Cuts a long title. */
  sellPickup?: boolean;
  isAnimated?: boolean;
  onEditIconPress?: () => void;
  onDeleteIconPress?: () => void;
  addressButtonStyle?: StyleProp<ViewStyle>;
}

const titleLength = 15;

const addressTitleRenderer = ({ label, building }: AddressRecord, isCut: boolean) => {
  const title = label || building || '';
  return isCut && title.length >= titleLength ? `${title.slice(0, titleLength)}...` : title;
};

/** A saved address, wherever the app shows one. */
export function AddressCard({
  data,
  index = 0,
  checkBox = false,
  selected = false,
  readOnly = false,
  hideTick = false,
  shippingOption = false,
  sellPickup = false,
  isAnimated = false,
  onEditIconPress,
  onDeleteIconPress,
  addressButtonStyle,
  ...press
}: AddressCardProps) {
  const t = useTranslation();
  const addressText = useTranslation('address');
  const isChoice = checkBox && !readOnly;
  const card = (
    <View style={[styles.card, addressButtonStyle]}>
      <Pressable
        role={isChoice ? 'radio' : press.onPress ? 'button' : undefined}
        aria-checked={isChoice ? selected : undefined}
        tabIndex={press.onPress ? 0 : -1}
        {...press}
        style={({ pressed }) => [styles.body, pressed && press.onPress && styles.pressed]}
      >
        <View style={styles.texts}>
          <View style={styles.titleRow}>
            <T
              title={addressTitleRenderer(data, sellPickup)}
              isPlain
              numberOfLines={1}
              textStyle={[Typography.style.standardBold(), styles.title]}
            />
            {!hideTick && (
              <Ionicons
                role="img"
                aria-label={data.default ? addressText('default_address') : undefined}
                aria-hidden={!data.default}
                name="checkmark-circle"
                size={20}
                color={data.default ? Colors.primaryColor : Colors.disabledGrey}
              />
            )}
            {shippingOption && (
              <T
                title="change_address"
                intlType="address"
                color={Colors.linkColor}
                textStyle={[styles.line, styles.link]}
              />
            )}
          </View>
          <View style={styles.pair}>
            <Line title="building_card" value={data.building} />
            <Line title="block_card" value={data.block} />
          </View>
          {data.city && <Line title="city_card" value={data.city.name} />}
          {data.area && <Line title="area_card" value={data.area.name} />}
          <Line title="street_name_card" value={data.street} />
          {data.paci ? <T title={data.paci} isPlain /> : null}
          {data.avenue ? <Line title="avenue_card" value={data.avenue} /> : null}
          {data.apartmentFloor ? <Line title="floor_card" value={data.apartmentFloor} /> : null}
          <Line title="mobile_number_card" value={data.mobileNumber} />
        </View>
        {isChoice && (
          <Ionicons
            aria-hidden
            name="checkmark-circle"
            size={24}
            color={selected ? Colors.primaryColor : Colors.disabledGrey}
          />
        )}
      </Pressable>
      {!readOnly && !checkBox && (
        <View style={styles.icons}>
          <Pressable role="button" aria-label={t('edit')} style={styles.icon} onPress={onEditIconPress}>
            <Ionicons name="create-outline" size={22} color={Colors.textColor} />
          </Pressable>
          <Pressable role="button" aria-label={t('delete')} style={styles.icon} onPress={onDeleteIconPress}>
            <Ionicons name="trash-outline" size={22} color={Colors.dangerRed} />
          </Pressable>
        </View>
      )}
    </View>
  );
  return isAnimated ? <AnimatedAddress index={index}>{card}</AnimatedAddress> : card;
}

const Line = (text: { title: string; value?: string }) => (
  <T intlType="address" {...text} textStyle={styles.line} />
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 8 },
  body: { ...Mixins.rowBetween, flex: 1, gap: 12 },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 4 },
  titleRow: { ...Mixins.rowStart, gap: 8, minHeight: 24 },
  title: { flexShrink: 1 },
  pair: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  line: { flexShrink: 1, maxWidth: '100%', textTransform: 'capitalize' },
  link: { flexShrink: 0, marginStart: 'auto' },
  icons: { gap: 4 },
  icon: { ...Mixins.columnCenter, width: 44, height: 44 },
});
