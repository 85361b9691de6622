import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { T } from '#/components/basic';
import { BottomSheet } from '#/components/composite';
import { navigateAbove } from '#/core/navigation/navigation-service';
import { ProfileActions } from '#/features/profile/state/profile-slice';
import type { LookupOptions } from '#/i18n/translate';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import type { ShownProfile } from './shown-profile';

interface UserBlockModalProps {
  visible: boolean;
  visibleFun: () => void;
  profile: ShownProfile;
}

/** What a visitor can do about a user: report or block them. */
export function UserBlockModal({ visible, visibleFun, profile }: UserBlockModalProps) {
  const dispatch = useDispatch();
  const { userId = '', blocked } = profile;
  const after = (act: () => void) => () => {
    act();
    visibleFun();
  };
  return (
    <BottomSheet noBar visible={visible} visibleFun={visibleFun} modalStyle={styles.panel}>
      <View style={styles.rows}>
        <Row title="report_user" onPress={after(() => navigateAbove('ReportUser', { userId }))} />
        <View style={styles.line} />
        {blocked ? (
          <Row
            title="unblock"
            intlType="chats"
            onPress={after(() => dispatch(ProfileActions.unBlockingUser(userId)))}
          />
        ) : (
          <Row
            title="block"
            intlType="chats"
            onPress={after(() => dispatch(ProfileActions.blockingUser(userId)))}
          />
        )}
      </View>
      <View style={[styles.rows, styles.apart]}>
        <Row title="cancel" color={Colors.dangerRed} onPress={visibleFun} />
      </View>
    </BottomSheet>
  );
}

interface RowProps {
  title: string;
  intlType?: LookupOptions['ns'];
  color?: string;
  onPress: () => void;
}

const Row = ({ title, intlType, color, onPress }: RowProps) => (
  <Pressable role="button" style={styles.row} onPress={onPress}>
    <T title={title} intlType={intlType} color={color} textStyle={Typography.style.header3()} />
  </Pressable>
);

const styles = StyleSheet.create({
  panel: { backgroundColor: 'transparent' },
  rows: { borderRadius: 12, backgroundColor: Colors.background },
  apart: { marginTop: 10 },
  row: { alignItems: 'center', justifyContent: 'center', minHeight: 56 },
  line: { height: 1, backgroundColor: Colors.borderListColor },
});
