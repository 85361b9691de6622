import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheet } from '#/components/composite';
import { closeAccountReasons } from '#/core/base/constants';
import { closeAccountStateSelector } from '#/features/account/state/close-account-selectors';
import { CloseAccountActions } from '#/features/account/state/close-account-slice';
import { SheetChoice } from '#/features/onboarding/components/sheet-choice';
import { useTranslation } from '#/i18n/use-translation';

interface CloseAccountReasonModalProps {
  visible: boolean;
  visibleFun: () => void;
}

/** Lets the user say why. */
export function CloseAccountReasonModal({ visible, visibleFun }: CloseAccountReasonModalProps) {
  const t = useTranslation('myaccount');
  const dispatch = useDispatch();
  const { reason } = useSelector(closeAccountStateSelector);
  return (
    <BottomSheet noSwipe visible={visible} visibleFun={visibleFun} title="choose_reason" intlType="myaccount">
      <ScrollView role="radiogroup" style={styles.list}>
        {closeAccountReasons.map((key) => (
          <SheetChoice
            key={key}
            label={t(key)}
            selected={key === reason}
            onPress={() => {
              dispatch(CloseAccountActions.chooseReason(key));
              visibleFun();
            }}
          />
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ list: { marginTop: 12 } });
