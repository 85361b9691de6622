import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Unfolding } from '#/components/unfolding';
import { itemsOf } from '#/core/base/items-of';
import type { CategoryNodeRecord } from '#/core/records';
import { Colors } from '#/theme/colors';
import { moderateScale } from '#/theme/scale';
import { CategorySecondLevel } from './category-second-level';
import { CategoryTabSection } from './category-tab-section';
import { CategoryThirdLevel } from './category-third-level';
import { openCategory } from './open-category';

const none = -1;

/** Three levels of categories: tabs, the rows below the chosen one, and what each row opens. */
export function CategoryTree({ tree }: { tree: CategoryNodeRecord[] }) {
  const [firstLevelIndex, setFirstLevelIndex] = useState(0);
  const [secondLevelIndex, setSecondLevelIndex] = useState(none);
  const choose = (node: CategoryNodeRecord, index: number) => {
    setFirstLevelIndex(index);
    setSecondLevelIndex(none);
    if (!node.children?.length) openCategory({ ...node, hasChilds: false });
  };
  return (
    <>
      <View style={tree.length > 0 && styles.strip}>
        <ScrollView
          horizontal
          role="tablist"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.tabs}
        >
          {tree.map((node, index) => (
            <CategoryTabSection
              key={node.data.id}
              data={node}
              index={index}
              firstLevelIndex={firstLevelIndex}
              onPress={() => choose(node, index)}
            />
          ))}
        </ScrollView>
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.rows}
      >
        {itemsOf(tree[firstLevelIndex]?.children).map((node, index) => (
          <SecondLevel
            key={node.data.id}
            data={node}
            index={index}
            secondLevelIndex={secondLevelIndex}
            toggle={() => setSecondLevelIndex(index === secondLevelIndex ? none : index)}
          />
        ))}
      </ScrollView>
    </>
  );
}

interface SecondLevelProps {
  data: CategoryNodeRecord;
  index: number;
  secondLevelIndex: number;
  toggle: () => void;
}

function SecondLevel({ toggle, ...row }: SecondLevelProps) {
  const { data, index, secondLevelIndex } = row;
  const isOpen = index === secondLevelIndex;
  if (!data.hasChilds) return <CategorySecondLevel {...row} onPress={() => openCategory(data)} />;
  return (
    <>
      <Pressable role="button" aria-label={data.data.name} aria-expanded={isOpen} onPress={toggle}>
        <CategorySecondLevel {...row} />
      </Pressable>
      <Unfolding open={isOpen}>
        <CategoryThirdLevel data={data} isViewAll onPress={() => openCategory(data)} />
        {itemsOf(data.children).map((child, position) => (
          <CategoryThirdLevel
            key={child.data.id}
            data={child}
            index={position}
            onPress={() => openCategory(child)}
          />
        ))}
      </Unfolding>
    </>
  );
}

const styles = StyleSheet.create({
  strip: { borderBottomWidth: 1, borderColor: Colors.borderListColor },
  tabs: { gap: 24, paddingHorizontal: 14 },
  // The tab bar lies over the foot of the list, and the sell button stands out of it.
  rows: { paddingBottom: moderateScale(90) },
});
