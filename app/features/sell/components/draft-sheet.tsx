import { SuccessModal } from '#/components/composite';

interface DraftSheetProps {
  visible: boolean;
  loading: boolean;
  /** A closing gesture after the save. The sheet itself goes with the step. */
  onDismiss: () => void;
}

/** Tells how saving a draft goes, until the flow closes. */
export const DraftSheet = ({ visible, loading, onDismiss }: DraftSheetProps) => (
  <SuccessModal
    visible={visible}
    loading={loading}
    title={loading ? 'loading_sell' : 'success_draft'}
    intlType="sell"
    visibleFun={() => {
      if (!loading) onDismiss();
    }}
  />
);
