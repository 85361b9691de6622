import { StyleSheet, View } from 'react-native';
import { Switch, T, VarkooDivider } from '#/components/basic';
import { useTranslation } from '#/i18n/use-translation';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

const kinds = ['approved_listing', 'new_chat_message', 'new_offer_made_for_you', 'new_review'];

/** What users can be told of. The switches hold only as long as the screen is open: no server knows them yet. */
export function NotificationKindList() {
  const t = useTranslation('settings');
  return kinds.map((kind, index) => (
    <View key={kind}>
      {index > 0 && <VarkooDivider small noMargin />}
      <View style={styles.row}>
        <T title={kind} intlType="settings" textStyle={[Typography.style.standardU(), styles.title]} />
        <Switch aria-label={t(kind)} />
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { ...Mixins.rowBetween, minHeight: 60, paddingHorizontal: 16 },
  title: { flexShrink: 1, textTransform: 'capitalize' },
});
