import { StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { isRTL } from '#/platform/direction';
import { Colors } from '#/theme/colors';

interface RatingStarsProps {
  /** From 0 to 5; halves show. */
  rating: number;
  size: number;
}

const starFor = (missing: number) =>
  missing < 0.25 ? 'star' : missing < 0.75 ? 'star-half' : 'star-outline';

/** Shows how others have rated somebody. To let the user rate, take `StarRating`. */
export const RatingStars = ({ rating, size }: RatingStarsProps) => (
  <View accessible role="img" aria-label={`${rating} / 5`} style={styles.row}>
    {[1, 2, 3, 4, 5].map((star) => (
      <Ionicons
        aria-hidden
        key={star}
        name={starFor(star - rating)}
        size={size}
        color={Colors.starGold}
        style={isRTL() && styles.mirrored}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 2 },
  // In Arabic, the half that counts is the right one.
  mirrored: { transform: [{ scaleX: -1 }] },
});
