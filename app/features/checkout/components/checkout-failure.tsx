import { ScrollView, StyleSheet } from 'react-native';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Button, T } from '#/components/basic';
import { RefreshControl } from '#/components/refresh-control';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

/** The checkout could not be loaded. Pulling the page down tries again; the button is for whoever can't pull. */
export const CheckoutFailure = ({ onRefresh }: { onRefresh: () => void }) => (
  <ScrollView
    contentContainerStyle={styles.page}
    refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
  >
    <MaterialIcons aria-hidden name="cancel" size={60} color={Colors.dangerRed} />
    <T title="Something went wrong" isPlain size={21} textStyle={styles.text} />
    <T title="Please pull the screen and try again" isPlain size={18} textStyle={styles.text} />
    <Button outline title="try_again" buttonStyle={styles.button} onPress={onRefresh} />
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { ...Mixins.columnCenter, flexGrow: 1, gap: 12, padding: 24 },
  text: { textAlign: 'center' },
  button: { minWidth: 180, marginTop: 12 },
});
