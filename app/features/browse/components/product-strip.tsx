import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { VarkooDivider } from '#/components/basic';
import { ProductListCardLight } from '#/components/composite';
import { Strip } from '#/components/strip';
import type { TProps } from '#/components/text';
import { HOME_PRODUCT_LIMIT } from '#/core/base/constants';
import type { ProductRecord } from '#/core/records';
import { phoneWidth } from '#/platform/window-size';
import { moderateScale } from '#/theme/scale';

interface ProductStripProps extends Pick<TProps, 'title' | 'intlType' | 'isPlain'> {
  products: ProductRecord[];
  /** Opens the whole list. The link shows when the strip doesn't hold all of it. */
  onViewAll: () => void;
  renderTile?: (product: ProductRecord) => ReactElement;
}

const cardStyle = { width: phoneWidth * moderateScale(0.43) };
const renderCard = (product: ProductRecord) => (
  <ProductListCardLight key={product.id} data={product} mainStyle={cardStyle} />
);

/** Of the tiles that show a picture and a price. */
export const smallTile = { width: phoneWidth * moderateScale(0.32) };

/** Some products of a list, side by side, and the way to the others. */
export function ProductStrip({ products, onViewAll, renderTile = renderCard, ...title }: ProductStripProps) {
  return (
    <>
      <Strip
        {...title}
        items={products.slice(0, HOME_PRODUCT_LIMIT)}
        renderItem={renderTile}
        drawnAtOnce={3}
        contentStyle={styles.row}
        onViewAll={products.length > HOME_PRODUCT_LIMIT ? onViewAll : undefined}
      />
      <VarkooDivider noMargin />
    </>
  );
}

const styles = StyleSheet.create({ row: { gap: 10, paddingTop: 10, paddingHorizontal: 10 } });
