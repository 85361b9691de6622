import GoogleIcon from '#/assets/images/social/google-color.png';
import HomeIcon from '#/assets/images/tabbar/home.png';
import CategoryIcon from '#/assets/images/tabbar/categ.png';
import ChatIcon from '#/assets/images/tabbar/chat.png';
import MyAccountIcon from '#/assets/images/tabbar/My-account.png';
import SplashLogo from '#/assets/images/splash/splashLogo.png';
import SplashLogoN from '#/assets/images/splash/bootsplash_logo.png';
import SellImage1 from '#/assets/images/sell/sell2.jpeg';
import SellIcon from '#/assets/images/sell/sell.png';
import TruckIcon from '#/assets/images/sell/truck.png';
import MoneyIcon from '#/assets/images/sell/money.png';
import ItemPlaceholder from '#/assets/images/placeholderImage/itemPlaceholder.png';
import PlaceHolder from '#/assets/images/placeholderImage/placeholder.jpg';
import VarkoLogoPreference from '#/assets/images/splash/varkoLogoPreference.png';
import VarkoLogoHome from '#/assets/images/splash/varkoLogoHome.png';
import VarkoLogoHomeNew from '#/assets/images/splash/varkoLogoHomeNew.png';
import DeliveryTruckPNG from '#/assets/images/product/deliveryTruck.png';
import DeliveryTruckBlueAr from '#/assets/images/product/deliveryTruckAr.png';
import Verified from '#/assets/images/social/verified.png';
import UnVerified from '#/assets/images/social/unverified.png';
import DeliveryTruckBluePNG from '#/assets/images/product/deliveryTruckBlue.png';
import AppTransparencyPNG from '#/assets/images/product/appTransparency.png';
import RatingStarUnselectedPNG from '#/assets/images/others/rating-star-unselected.png';
import RatingStarSelectedPNG from '#/assets/images/others/rating-star-selected.png';
import forceUpdateBackground from '#/assets/images/splash/forceUpdateBackground.jpg';

/** All pictures of the app. Screens name a picture by its key, not by its file. */
export const Images = {
  GoogleIcon,
  HomeIcon,
  CategoryIcon,
  ChatIcon,
  MyAccountIcon,
  SplashLogo,
  SplashLogoN,
  SellImage1,
  SellIcon,
  TruckIcon,
  MoneyIcon,
  ItemPlaceholder,
  PlaceHolder,
  VarkoLogoPreference,
  VarkoLogoHome,
  VarkoLogoHomeNew,
  DeliveryTruckPNG,
  DeliveryTruckBlueAr,
  Verified,
  UnVerified,
  DeliveryTruckBluePNG,
  AppTransparencyPNG,
  RatingStarUnselectedPNG,
  RatingStarSelectedPNG,
  forceUpdateBackground,
} as const;
