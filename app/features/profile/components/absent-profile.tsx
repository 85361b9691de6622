import { StyleSheet } from 'react-native';
import { ScrolledContainer, T } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import type { ProfileFailure } from '#/features/profile/state/profile-slice';

interface AbsentProfileProps {
  reason: ProfileFailure | 'no seller';
  onRetry: () => void;
}

/** Stands in for the page of a user of whom there is nothing to show. */
export const AbsentProfile = ({ reason, onRetry }: AbsentProfileProps) => (
  <ScrolledContainer containerStyle={styles.page}>
    {reason === 'failed' ? (
      <FailureNote onRetry={onRetry} />
    ) : (
      <T
        title={reason === 'unknown' ? 'user_not_found' : 'not_selling_yet'}
        intlType="profile"
        size={16}
        textStyle={styles.text}
      />
    )}
  </ScrolledContainer>
);

const styles = StyleSheet.create({
  page: { justifyContent: 'center' },
  text: { padding: 24, textAlign: 'center' },
});
