import { StyleSheet } from 'react-native';
import { ScrolledContainer, Spinner, T } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import type { useLinkedRecord } from './use-linked-record';

interface AbsentRecordProps {
  link: ReturnType<typeof useLinkedRecord>;
  /** Says that the seller has none like it: a key of the namespace "myitems". */
  unknown: 'unknown_item' | 'unknown_order';
}

/** Stands in for the page of an item or order that a link names: until it is there, or for good where there is none. */
export const AbsentRecord = ({ link: { failure, retry }, unknown }: AbsentRecordProps) => (
  <ScrolledContainer containerStyle={styles.page}>
    {!failure && <Spinner size="large" />}
    {failure && !failure.isUnknown && <FailureNote onRetry={retry} />}
    {failure?.isUnknown && <T title={unknown} intlType="myitems" size={16} textStyle={styles.text} />}
  </ScrolledContainer>
);

const styles = StyleSheet.create({
  page: { justifyContent: 'center' },
  text: { padding: 24, textAlign: 'center' },
});
