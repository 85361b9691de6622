/**
 * The elementary components, by the names that screens and features use. A module is evaluated when its
 * component is first drawn, so it must do nothing on import. Inside the kit, import the module itself.
 */
export { AccordionListItem } from './accordion-list-item';
export { AnimatedLoader } from './animated-loader';
export { UButton as Button, UButton as SocialButton } from './button';
export { Container } from './container';
export * as ContentLoader from './content-loader';
export { VarkooDivider } from './divider';
export { DropDownModalButton } from './drop-down-modal-button';
export { UDropDownPicker as DropDownPicker } from './drop-down-picker';
export { UImage as Image } from './image';
export { ImageButton } from './image-button';
export { ImageButtonWithLoader } from './image-button-with-loader';
export { ImageWithLoader } from './image-with-loader';
export { UInput as Input } from './input';
export { ListCardCheckBox } from './list-card-check-box';
export { Loader } from './loader';
export { CustomModal as Modal } from './modal';
export { NavHeaderLeft } from './nav-header-left';
export { NavHeaderRight } from './nav-header-right';
export { Pill } from './pill';
export { ProductImageOptimized } from './product-image-optimized';
export { ScrolledContainer } from './scrolled-container';
export { SegmentedTab } from './segmented-tab';
export { ShouldRender } from './should-render';
export { Spinner } from './spinner';
export { MyStatusBar } from './status-bar';
export { SwitchUI as Switch } from './switch';
export { TabButton } from './tab-button';
export { T } from './text';
export { ToldText } from './told-text';
export { VideoPlayer } from './video-player';
export {
  CatAndBrandContentLoader,
  LatestContentLoader,
  ProductContentLoader,
  RecommendedContentLoader,
} from '#/features/browse/components/content-loaders';
export { HeaderHome } from '#/features/browse/components/header-home';
export { Badge } from '#/features/profile/components/badge';
