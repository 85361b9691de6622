import { Pressable, StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import { ForwardChevron } from '#/components/forward-chevron';
import { DeliveryCheckedSVGIcon, DeliveryUncheckedSVGIcon } from '#/components/delivery-marks';
import type { NotificationRecord } from '#/device/notifications/notification-slice';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { calculateTimeDifference } from './elapsed-time';

interface NotificationListItemProps extends Pick<
  NotificationRecord,
  'notificationId' | 'isRead' | 'creationDate'
> {
  data: NotificationRecord['payload'];
  isEditMode: boolean;
  /** What is selected so far. */
  trash: NotificationRecord[];
  onNotificationPress: () => void;
  addToTrash: () => void;
  removeFromTrash: () => void;
}

/** Opens its notification, or selects it in edit mode. */
export function NotificationListItem({
  data,
  notificationId,
  isRead,
  creationDate,
  isEditMode,
  trash,
  onNotificationPress,
  addToTrash,
  removeFromTrash,
}: NotificationListItemProps) {
  const t = useTranslation();
  const isSelected = trash.some((record) => record.notificationId === notificationId);
  const select = isSelected ? removeFromTrash : addToTrash;
  const SelectionMark = isSelected ? DeliveryCheckedSVGIcon : DeliveryUncheckedSVGIcon;
  return (
    <Pressable
      role={isEditMode ? 'checkbox' : 'button'}
      aria-checked={isEditMode ? isSelected : undefined}
      style={styles.row}
      onPress={isEditMode ? select : onNotificationPress}
    >
      <View style={styles.texts}>
        <View style={styles.heading}>
          <T isPlain title={data.title} textStyle={[Typography.style.subTextBold(), styles.title]} />
          {!isRead && <View testID="unread-mark" role="img" aria-label={t('unread')} style={styles.unread} />}
        </View>
        <T isPlain title={data.body} />
        <T isPlain title={calculateTimeDifference(creationDate)} size={12} color={Colors.iconGrey} />
      </View>
      {isEditMode ? <SelectionMark width={24} height={24} /> : !!data.data?.link && <ForwardChevron />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Mixins.rowBetween,
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: Colors.borderListColor,
  },
  texts: { flex: 1, gap: 4 },
  heading: { ...Mixins.rowStart, gap: 8 },
  title: { flex: 1 },
  unread: Mixins.circle(8, Colors.primaryColor),
});
