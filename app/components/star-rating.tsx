import { Pressable, View } from 'react-native';
import { Images } from '#/theme/images';
import { UImage } from './image';

interface StarRatingProps {
  /** The number of chosen stars. */
  rating: number;
  onChange: (rating: number) => void;
  size: number;
  gap?: number;
}

/** Five stars with which the user rates something. */
export function StarRating({ rating, onChange, size, gap = 10 }: StarRatingProps) {
  return (
    <View role="radiogroup" style={{ flexDirection: 'row', justifyContent: 'center' }}>
      {[1, 2, 3, 4, 5].map((stars) => (
        <Pressable
          key={stars}
          role="radio"
          aria-label={`${stars} / 5`}
          aria-checked={stars === rating}
          style={{ paddingHorizontal: gap / 2, paddingVertical: 10 }}
          onPress={() => onChange(stars)}
        >
          <UImage
            source={stars <= rating ? Images.RatingStarSelectedPNG : Images.RatingStarUnselectedPNG}
            style={{ width: size, height: size }}
          />
        </Pressable>
      ))}
    </View>
  );
}
