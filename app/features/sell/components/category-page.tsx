import { Fragment, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AnimatedLoader, ScrolledContainer, T, VarkooDivider } from '#/components/basic';
import { FailureNote } from '#/components/composite';
import { SelectCategoryModal } from '#/components/feature';
import { ForwardChevron } from '#/components/forward-chevron';
import { itemsOf } from '#/core/base/items-of';
import type { CategoryNodeRecord } from '#/core/records';
import sellSelectCategoryStateSelector from '#/features/sell/state/sell-select-category-selectors';
import { CategorySelectActions } from '#/features/sell/state/sell-select-category-slice';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

type Category = CategoryNodeRecord['data'];

interface CategoryPageProps {
  /** A main category is chosen at once where it has no others below it. */
  onChoose: (category: Category, isMain: boolean) => void;
  /** The sub-categories of this one are offered now. */
  onOpen?: (main: Category) => void;
}

/** Offers the categories of the marketplace. Their tree is loaded once for the whole run. */
export function CategoryPage({ onChoose, onOpen }: CategoryPageProps) {
  const dispatch = useDispatch();
  const { categories, isLoading } = useSelector(sellSelectCategoryStateSelector);
  const [opened, setOpened] = useState<CategoryNodeRecord | null>(null);

  const load = () => dispatch(CategorySelectActions.requestSelectCategoriesData());
  const loadMissing = useEffectEvent(() => {
    if (categories.length === 0) load();
  });
  // Before the first frame, which would otherwise tell of a failure.
  useLayoutEffect(() => loadMissing(), []);

  const press = (node: CategoryNodeRecord) => {
    if (itemsOf(node.children).length === 0) {
      onChoose(node.data, true);
      return;
    }
    onOpen?.(node.data);
    setOpened(node);
  };
  return (
    <ScrolledContainer safeEdgesBottom containerStyle={styles.page}>
      {isLoading ? (
        <AnimatedLoader size="large" color={Colors.primaryColor} loaderStyle={styles.loader} />
      ) : categories.length === 0 ? (
        <FailureNote onRetry={load} />
      ) : (
        <ScrollView contentContainerStyle={styles.list}>
          {categories.map((node, index) => (
            <Fragment key={node.data.id}>
              {index > 0 && <VarkooDivider small marginStyle={styles.divider} />}
              <Pressable
                role="button"
                style={({ pressed }) => [styles.card, pressed && styles.pressed]}
                onPress={() => press(node)}
              >
                <View style={styles.texts}>
                  <T title={node.data.name} isPlain textStyle={[Typography.style.header3(), styles.name]} />
                  {node.data.description ? (
                    <T
                      title={node.data.description}
                      isPlain
                      color={quietTextColor}
                      textStyle={Typography.style.subTextU()}
                    />
                  ) : null}
                </View>
                <ForwardChevron />
              </Pressable>
            </Fragment>
          ))}
        </ScrollView>
      )}
      <SelectCategoryModal
        categoryData={opened}
        visible={opened !== null}
        visibleFun={() => setOpened(null)}
        onCategorySelect={(category) => {
          onChoose(category, false);
          setOpened(null);
        }}
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  loader: { justifyContent: 'center' },
  list: { paddingVertical: 8 },
  divider: { marginVertical: 10 },
  card: { ...Mixins.rowBetween, gap: 12, minHeight: 52, paddingVertical: 6, paddingHorizontal: 20 },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 4 },
  name: { textTransform: 'capitalize' },
});
