import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { Loader, NavHeaderRight, ScrolledContainer, T } from '#/components/basic';
import { FailureNote, NotificationListItem, VarkoAlert } from '#/components/composite';
import { openLink } from '#/core/navigation/open-link';
import { newNotificationStateSelector } from '#/device/notifications/notification-selectors';
import { NewNotificationActions, type NotificationRecord } from '#/device/notifications/notification-slice';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

/** Loads the notifications when the screen opens. Whoever leaves it has read them all, if they were there to read. */
function useNotificationCentre() {
  const dispatch = useDispatch();
  const { listing } = useSelector(newNotificationStateSelector);
  const load = () => dispatch(NewNotificationActions.getNotificationRequest());
  const open = useEffectEvent(load);
  const leave = useEffectEvent(() => {
    if (listing === 'shown') dispatch(NewNotificationActions.markReadAllRequest());
    dispatch(NewNotificationActions.resetNotificationScreen());
  });
  // Before the first frame, which would show the state of the last visit.
  useLayoutEffect(() => void open(), []);
  useEffect(() => () => leave(), []);
  return load;
}

/** The header's button: into edit mode, which an empty list doesn't offer, and out of it. */
function useEditMode(isEmpty: boolean) {
  const navigation = useNavigation();
  const [isEditMode, setIsEditMode] = useState(false);
  const title = isEditMode ? 'cancel' : isEmpty ? undefined : 'edit';
  useLayoutEffect(() => {
    const button = () => (
      <NavHeaderRight
        title={title}
        titleStyle={{ color: Colors.primaryColor }}
        onPress={() => setIsEditMode(!isEditMode)}
      />
    );
    navigation.setOptions({ headerRight: title && button });
  }, [navigation, title, isEditMode]);
  return isEditMode;
}

export default function NewNotification() {
  const dispatch = useDispatch();
  const { notifications, listing, trash, isLoading } = useSelector(newNotificationStateSelector);
  const isEmpty = notifications.length === 0;
  const isEditMode = useEditMode(isEmpty);
  const [isAsking, setIsAsking] = useState(false);
  const [deletesAll, setDeletesAll] = useState(false);
  const load = useNotificationCentre();

  const open = ({ notificationId, isRead, payload }: NotificationRecord) => {
    if (notificationId && !isRead) dispatch(NewNotificationActions.markReadRequest(notificationId));
    void openLink(payload.link);
  };
  const askToDelete = (all: boolean) => {
    if ((all ? notifications : trash).length === 0) return;
    setDeletesAll(all);
    setIsAsking(true);
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      {!isEmpty && (
        <FlatList
          data={notifications}
          keyExtractor={({ notificationId }) => String(notificationId)}
          renderItem={({ item }) => (
            <NotificationListItem
              data={item.payload}
              notificationId={item.notificationId}
              isRead={item.isRead}
              creationDate={item.creationDate}
              isEditMode={isEditMode}
              trash={trash}
              onNotificationPress={() => open(item)}
              addToTrash={() => dispatch(NewNotificationActions.addToTrash(item))}
              removeFromTrash={() => dispatch(NewNotificationActions.removeFromTrash(item))}
            />
          )}
        />
      )}
      {isEmpty && listing === 'failed' && <FailureNote onRetry={load} />}
      {isEmpty && listing === 'shown' && (
        <View style={styles.empty}>
          <T title="you_dont_have_any_notifications" intlType="notification" size={16} />
        </View>
      )}
      {isEditMode && (
        <View style={styles.bar}>
          <Pressable role="button" style={styles.barButton} onPress={() => askToDelete(true)}>
            <T title="delete_all" intlType="notification" size={16} color={Colors.dangerRed} />
          </Pressable>
          <Pressable role="button" style={styles.barButton} onPress={() => askToDelete(false)}>
            <T title="delete" size={16} color={Colors.dangerRed} />
          </Pressable>
        </View>
      )}
      <VarkoAlert
        visible={isAsking}
        visibleFun={() => setIsAsking(false)}
        message={
          deletesAll ? 'you_want_to_delete_all_notifications' : 'you_want_to_delete_selected_notifications'
        }
        intlType="notification"
        onYesPress={() =>
          dispatch(NewNotificationActions.deleteNotification(deletesAll ? notifications : trash))
        }
      />
      <Loader isVisible={isLoading || listing === 'awaited'} />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  empty: { ...Mixins.columnCenter, flex: 1, padding: 24 },
  bar: {
    ...Mixins.rowBetween,
    marginTop: 'auto',
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: Colors.borderListColor,
  },
  barButton: { minHeight: 48, justifyContent: 'center' },
});
