import { StyleSheet } from 'react-native';
import { T } from '#/components/basic';
import { TabNotice } from './tab-notice';

/** What users tell about themselves. */
export const ProfileAboutSection = ({ bio }: { bio: string | undefined }) =>
  bio ? (
    <T isPlain title={bio} size={16} textStyle={styles.text} />
  ) : (
    <TabNotice list={{ isLoading: false, hasFailed: false }} empty="about_empty" />
  );

const styles = StyleSheet.create({ text: { padding: 20, lineHeight: 24 } });
