import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NavHeaderLeft } from '#/components/basic';
import { flatHeader } from '#/components/stack-options';
import CategoriesScreen from '#/features/browse/screens/categories-screen';

const Stack = createNativeStackNavigator();

/** The tab of the categories. The product lists that it opens lie over the tabs. */
export default function CategoryStack() {
  return (
    <Stack.Navigator screenOptions={flatHeader}>
      <Stack.Screen
        name="Categories"
        component={CategoriesScreen}
        options={{ headerLeft: () => <NavHeaderLeft title="categories" /> }}
      />
    </Stack.Navigator>
  );
}
