import { View } from 'react-native';
import { Mixins } from '#/theme/mixins';
import { NotFound } from './not-found';

/** Stands over the whole screen, and lets the presses through to the search field. */
export const CategoryNotFound = ({ searchValue }: { searchValue: string }) => (
  <View pointerEvents="none" style={Mixins.indicator}>
    <NotFound title="we_cant_find_category" searchValue={searchValue} />
  </View>
);
