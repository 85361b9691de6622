import { StyleSheet, View } from 'react-native';
import { Button, T } from '#/components/basic';
import { followerType } from '#/core/base/constants';
import { navigate, navigateBack } from '#/core/navigation/navigation-service';
import { Mixins } from '#/theme/mixins';

/** Says that a list of followers is empty, and how that changes. */
export function EmptyMyFollowers({ type }: { type: string | undefined }) {
  const isOwn = type === followerType.MY_FOLLOWERS;
  const sell = () => {
    navigateBack();
    navigate('SellModal');
  };
  return (
    <View style={styles.note}>
      <T
        title={isOwn ? 'you_have_no_followers_yet' : 'you_havent_followed_any_sellers_yet'}
        intlType="follow"
        size={16}
        textStyle={styles.text}
      />
      {isOwn && <Button title="sell" buttonStyle={styles.button} onPress={sell} />}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { ...Mixins.columnCenter, gap: 24, padding: 32 },
  text: { textAlign: 'center' },
  button: { minWidth: 180 },
});
