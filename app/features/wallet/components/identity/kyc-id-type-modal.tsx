import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheet } from '#/components/composite';
import { SheetChoice } from '#/features/onboarding/components/sheet-choice';
import { kycStateSelector } from '#/features/wallet/state/kyc-selectors';
import { KYCActions, type KycIdType } from '#/features/wallet/state/kyc-slice';
import { useTranslation } from '#/i18n/use-translation';

interface KYCIDTypeModalProps {
  visible: boolean;
  visibleFun: () => void;
}

const kinds: KycIdType[] = ['civil_id', 'driving_licence', 'passport'];

/** Lets the user choose the document that proves who they are. */
export function KYCIDTypeModal({ visible, visibleFun }: KYCIDTypeModalProps) {
  const dispatch = useDispatch();
  const t = useTranslation('wallet');
  const { documentIdType } = useSelector(kycStateSelector);
  return (
    <BottomSheet visible={visible} visibleFun={visibleFun} title="select_id_type" intlType="wallet">
      <View role="radiogroup" style={styles.list}>
        {kinds.map((kind) => (
          <SheetChoice
            key={kind}
            label={t(kind)}
            selected={kind === documentIdType}
            onPress={() => {
              dispatch(KYCActions.setIdType(kind));
              visibleFun();
            }}
          />
        ))}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ list: { marginTop: 12 } });
