import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { VarkooDivider } from '#/components/basic';
import {
  selectBannerData,
  selectBrandData,
  selectCategoryData,
} from '#/features/browse/state/home-selectors';
import { Banners } from './banners';
import { CatAndBrandContentLoader } from './content-loaders';
import { HorizontalCategoryList } from './horizontal-category-list';

const categories = selectCategoryData();
const banners = selectBannerData();
const brands = selectBrandData();

/** The sections that the marketplace's home settings fill. */

export function HomeCategoryAndBrandSection() {
  const data = useSelector(categories);
  if (!data) return <CatAndBrandContentLoader style={styles.loader} />;
  if (data.length === 0) return null;
  return (
    <>
      <HorizontalCategoryList data={data} type="Category" />
      <VarkooDivider noMargin />
    </>
  );
}

export function HomeBanners() {
  const data = useSelector(banners);
  if (data.length === 0) return null;
  return (
    <>
      <Banners data={data} />
      <VarkooDivider noMargin />
    </>
  );
}

export function HomeBrands() {
  const data = useSelector(brands);
  if (data.length === 0) return null;
  return (
    <>
      <HorizontalCategoryList data={data} type="Brand" showHeader />
      <VarkooDivider noMargin />
    </>
  );
}

// So that the circles of the skeleton stand exactly where the pictures of the categories will.
const styles = StyleSheet.create({ loader: { marginTop: 10 } });
